import { XBox, XText } from '@team_tovi/kelpa';
import type { ApprovalFacts } from '../kind/approval-kind-settings';
import { textOf } from '../rules/formats';
import { Rows } from './Rows';

/** The document itself: whom it is with, and its facts line by line. */
export const ApprovalItemDetail = ({ header, subtitle, rows }: ApprovalFacts) => {
  const [first, ...others] = header.map(textOf);
  return (
    <XBox gap="xs">
      <XText fontSize={11} weight="bold">
        {first}
      </XText>
      {others.map((line) => (
        <XText key={line} fontSize={12}>
          {line}
        </XText>
      ))}
      {textOf(subtitle) && <XText fontSize={11}>{textOf(subtitle)}</XText>}
      <Rows rows={rows} />
    </XBox>
  );
};
