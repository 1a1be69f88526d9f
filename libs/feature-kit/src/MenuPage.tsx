import { XBody, XBox, XCard, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { type MenuEntry, type MenuFacts, openEntry, visibleEntries } from './menu';
import { useGoBack, useNavigation } from './navigation';

interface StoreFacts extends MenuFacts {
  store?: { Loja: { id: string } } | null;
  /** False until the user's rights are known: before that, nobody seems to have any. */
  arePermissionsKnown?: boolean;
}

interface MenuPageProps<Facts extends StoreFacts> {
  title: string;
  entries: MenuEntry<Facts>[];
  profile: Facts;
  /** Without it, the back button leads one step back. */
  onBack?(): void;
}

const LARGE = { size: 'l', border: 'shadow' } as const;

/** A page of cards that lead to tools. Users see only those that they may use. */
export function MenuPage<Facts extends StoreFacts>(props: MenuPageProps<Facts>) {
  const { title, entries, profile } = props;
  const navigation = useNavigation();
  const goBack = useGoBack();
  const shown = visibleEntries(entries, profile);
  const id = profile.store?.Loja.id;
  const arePermissionsLoading = shown.length === 0 && profile.arePermissionsKnown === false;
  return (
    <XPage>
      <XHeader
        title={title}
        onBack={props.onBack ?? goBack}
        tags={id ? [{ text: id, type: 'text' }] : undefined}
      />
      <XBody isFull={shown.length === 0} skeleton={arePermissionsLoading}>
        {shown.length === 0 ? (
          <XEmptyState centered type="no-permission" title="Você não possui permissão" />
        ) : (
          <XBox gap="m">
            {shown.map((entry) => (
              <XCard
                key={entry.title}
                {...(!entry.isSmallCard && LARGE)}
                {...entry.picture}
                title={entry.title}
                onClick={() => openEntry(entry, profile, navigation)}
              />
            ))}
          </XBox>
        )}
      </XBody>
    </XPage>
  );
}
