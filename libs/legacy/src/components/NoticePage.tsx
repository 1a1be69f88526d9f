import { XBody, XButton, XEmptyState, XFooter, XPage } from '@team_tovi/kelpa';

interface Props {
  type: 'not-found' | 'warning';
  title: string;
  subtitle: string;
  action: string;
  onAction(): void;
}

/** A page that says what went wrong, with one button that leads on. */
export function NoticePage({ type, title, subtitle, action, onAction }: Props) {
  return (
    <XPage>
      <XBody isFull>
        <XEmptyState type={type} title={title} subtitle={subtitle} centered />
      </XBody>
      <XFooter>
        <XButton size="xl" type="solid" text={action} onClick={onAction} />
      </XFooter>
    </XPage>
  );
}
