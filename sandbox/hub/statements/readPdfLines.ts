/** Reads the lines of a PDF file in tests. Each line is a list of text fragments. */
export async function readPdfLines(bytes: Uint8Array) {
  // Suppresses a warning that the parser runs without a worker.
  process.env.PDF2JSON_DISABLE_LOGS = '1';
  const { default: PDFParser } = await import('pdf2json');
  return new Promise<string[][]>((resolve, reject) => {
    const parser = new PDFParser();
    parser.on('pdfParser_dataError', () => reject(new Error('The file could not be read.')));
    parser.on('pdfParser_dataReady', ({ Pages }) => {
      const lines = new Map<string, string[]>();
      Pages.forEach(({ Texts }, page) => {
        for (const { y, R } of Texts) {
          const line = `${page} ${y}`;
          lines.set(line, [...(lines.get(line) ?? []), decodeURIComponent(R[0]!.T)]);
        }
      });
      resolve([...lines.values()]);
    });
    // Passes a copy, because small buffers share their memory and the parser would read all of it.
    parser.parseBuffer(Buffer.from(new Uint8Array(bytes).buffer));
  });
}
