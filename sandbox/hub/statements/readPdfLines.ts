/** For tests: the lines of a file, each as its texts. */
export async function readPdfLines(bytes: Uint8Array) {
  // Else the reader tells that it runs without a worker.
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
    // A copy: the reader takes all of the memory that a small buffer shares with others.
    parser.parseBuffer(Buffer.from(new Uint8Array(bytes).buffer));
  });
}
