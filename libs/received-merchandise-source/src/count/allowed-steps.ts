import type { CountedItem, Pass } from './counted-item';

interface Progress {
  /** Lines of the invoice. */
  lines: number;
  counted: Pick<CountedItem, 'countIsLower'>[];
  uncounted: number;
  pass: Pass;
  isWeighed: boolean;
  isTyped: boolean;
}

/** Which of its two buttons the count screen offers. */
export function allowedSteps({ lines, counted, uncounted, pass, isWeighed, isTyped }: Progress) {
  const isRecount = pass === 'recount';
  const isBlank = isRecount && !isWeighed && !isTyped;
  const isAllCounted = counted.length >= lines;
  const isNothingLeft = uncounted === 0 && !counted.some(({ countIsLower }) => countIsLower);
  return {
    next:
      lines !== 1 && !(isAllCounted && (!isRecount || isBlank)) && !(isRecount && isNothingLeft),
    save: !isBlank && (counted.length > 0 || lines <= 1),
  };
}
