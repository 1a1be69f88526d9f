import { XBox, XExpansionPanel, XSkeleton, XText } from '@team_tovi/kelpa';
import { textOf } from '../rules/formats';

interface TextLinesProps {
  lines?: unknown[];
  isLoading?: boolean;
}

/** Lines that are shown at first. More would push the document's items off the screen. */
const SHOWN = 5;

const draw = (lines: unknown[]) =>
  lines.map((line, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a text have no other name
    <XText key={at} fontSize={11} color="medium">
      {textOf(line)}
    </XText>
  ));

/** Notes line by line, long ones folded. */
export function TextLines({ lines = [], isLoading = false }: TextLinesProps) {
  return (
    <XBox gap="xs">
      {isLoading && (
        <>
          <XSkeleton type="text" />
          <XSkeleton type="text" width="s" />
          <XSkeleton type="text" />
          <XSkeleton type="text" width="s" />
        </>
      )}
      {draw(lines.slice(0, SHOWN))}
      {lines.length > SHOWN && (
        <XExpansionPanel closedTitle="Ver mais" openedTitle="Ver menos">
          <XBox gap="xs">{draw(lines.slice(SHOWN))}</XBox>
        </XExpansionPanel>
      )}
    </XBox>
  );
}
