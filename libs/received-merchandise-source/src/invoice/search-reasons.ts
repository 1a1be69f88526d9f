export interface Reason {
  reasonsCode: string;
  reasonsTitle: string;
}

/** By a part of the title, or of the code without its leading zeros. */
export function searchReasons(reasons: Reason[], typed: string): Reason[] {
  const text = typed.trim().toLowerCase();
  return reasons.filter(
    ({ reasonsCode, reasonsTitle }) =>
      String(Number.parseInt(reasonsCode, 10)).includes(text) ||
      reasonsTitle.toLowerCase().includes(text),
  );
}
