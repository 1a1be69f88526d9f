/** An EAN or SKU as requests keep it: without the zeros before it. A product without a code has none here either. */
export const codeOf = (text = ''): string => /^\s*0*(\d+)/.exec(text)?.[1] ?? '';
