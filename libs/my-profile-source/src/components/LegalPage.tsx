import { XBody, XBox, XButton, XDivider, XFooter, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { Fragment } from 'react';
import type { Block, LegalDocument } from '../legal/legal-document';

export interface Decision {
  onApprove(): void;
  onReject(): void;
}

interface Props extends Decision {
  title: string;
  subtitle?: string;
  sections: LegalDocument;
}

/** A legal document that the user accepts or rejects. */
export function LegalPage({ title, subtitle, sections, onApprove, onReject }: Props) {
  return (
    <XPage>
      <XHeader title={title} subtitle={subtitle} sticky />
      <XBody>
        <XBox orientation="vertical" gap="s">
          {sections.map((blocks, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a document never changes
            <Fragment key={i}>
              {i > 0 && <XDivider />}
              <XBox orientation="vertical" gap="s">
                {blocks.map(drawBlock)}
              </XBox>
            </Fragment>
          ))}
        </XBox>
      </XBody>
      <XFooter background="gradient">
        <XButton size="xl" text="Aceitar" type="solid" onClick={onApprove} />
        <XButton size="xl" text="Rejeitar" type="outline" onClick={onReject} />
      </XFooter>
    </XPage>
  );
}

const indented = { paddingLeft: 'var(--spacing-4)', gap: 'var(--xbox-padding-s)' };

function drawBlock(block: Block, position: number) {
  const paragraph = { key: position, textAlign: 'justify', lineHeight: 'title' } as const;
  if (typeof block === 'string')
    return (
      <XText {...paragraph} fontSize={11}>
        {block}
      </XText>
    );
  if ('heading' in block)
    return (
      <XText {...paragraph} fontSize={10} weight="bold">
        {block.heading}
      </XText>
    );
  if ('subheading' in block)
    return (
      <XText {...paragraph} fontSize={11} weight="bold">
        {block.subheading}
      </XText>
    );
  if ('note' in block)
    return (
      <XText {...paragraph} fontSize={11} weight="lighter">
        {block.note}
      </XText>
    );
  return (
    <XBox key={position} orientation="vertical" style={indented}>
      {block.indented.map(drawBlock)}
    </XBox>
  );
}
