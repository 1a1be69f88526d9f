/** What a page got from the scanner. */
export const ScanOutcome = ({ result }: { result: unknown }) => (
  <output aria-label="Leitura">{result ? JSON.stringify(result) : 'Nenhuma'}</output>
);
