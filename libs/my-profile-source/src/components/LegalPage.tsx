import { XBody, XBox, XButton, XDivider, XFooter, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { type ComponentProps, Fragment } from 'react';
import type { Block, LegalDocument } from '../legal/legal-document';

/** Called when the user has decided. */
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
        <XBox orientation="vertical" gap="s" style={{ hyphens: 'auto' }}>
          {sections.map((blocks, i) => (
            <Fragment key={JSON.stringify(blocks[0])}>
              {i > 0 && <XDivider />}
              <XBox orientation="vertical" gap="s">
                {blocks.map((block) => (
                  <LegalText key={JSON.stringify(block)} block={block} />
                ))}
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

function LegalText({ block }: { block: Block }) {
  if (typeof block === 'string') return <Paragraph>{block}</Paragraph>;
  if ('heading' in block)
    return (
      <Paragraph fontSize={10} weight="bold">
        {block.heading}
      </Paragraph>
    );
  if ('subheading' in block) return <Paragraph weight="bold">{block.subheading}</Paragraph>;
  if ('note' in block) return <Paragraph weight="lighter">{block.note}</Paragraph>;
  return (
    <XBox orientation="vertical" style={indented}>
      {block.indented.map((item) => (
        <Paragraph key={item}>{item}</Paragraph>
      ))}
    </XBox>
  );
}

const Paragraph = (props: ComponentProps<typeof XText>) => (
  <XText fontSize={11} textAlign="justify" lineHeight="title" {...props} />
);
