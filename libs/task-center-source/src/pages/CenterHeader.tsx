import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XHeader, XText } from '@team_tovi/kelpa';

interface Props {
  title: string;
  /** How many items wait, once that is known. */
  pending?: string;
}

export function CenterHeader({ title, pending }: Props) {
  const { store } = useProfile();
  return (
    <XHeader
      sticky
      title={title}
      tags={[{ text: store?.Loja.id ?? '', type: 'text' }]}
      onBack={useGoBack()}
    >
      {pending && (
        <XText fontSize={11} weight="bold" color="dim">
          <XText color="darkest">{pending}</XText> por resolver
        </XText>
      )}
    </XHeader>
  );
}
