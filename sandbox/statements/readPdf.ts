/** For tests: the lines of a file, each as its texts. */
export async function readPdf(bytes: Buffer) {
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
    parser.parseBuffer(bytes);
  });
}
