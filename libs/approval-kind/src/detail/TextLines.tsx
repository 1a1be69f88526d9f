import { XBox, XExpansionPanel, XSkeleton, XText } from '@team_tovi/kelpa';
import { textOf } from '../rules/formats';
import { localize } from '../texts/localize';

interface TextLinesProps {
  lines?: unknown[];
  isLoading?: boolean;
}

/** More lines would push the document's items off the screen. */
const MAX_UNFOLDED = 5;

const renderLines = (lines: unknown[]) =>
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
      {renderLines(lines.slice(0, MAX_UNFOLDED))}
      {lines.length > MAX_UNFOLDED && (
        <XExpansionPanel
          closedTitle={localize('LABEL_EXPANSION_CLOSED')}
          openedTitle={localize('LABEL_EXPANSION_OPENED')}
        >
          <XBox gap="xs">{renderLines(lines.slice(MAX_UNFOLDED))}</XBox>
        </XExpansionPanel>
      )}
    </XBox>
  );
}
