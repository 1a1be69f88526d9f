import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { textTags } from '@mobile/task-kind';
import { XBody, XBox, XButton, XCard, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useBrigade } from '../contexts/BrigadeProvider';
import { PLACES, type Place } from '../entries/places';

/** Asks in which place the user is going to look, then opens the scanner. */
export function Home() {
  const { store, handleScan } = useBrigade();
  const { push } = useNavigation();
  return (
    <XPage>
      <XHeader title="Brigada de validade" tags={textTags(store?.Loja.id)} onBack={useGoBack()} />
      <XBody>
        <XBox gap="m">
          {(Object.keys(PLACES) as Place[]).map((place) => (
            <XCard key={place} title={PLACES[place].name} onClick={() => handleScan(place)} />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Itens Coletados"
          type="outline"
          size="xl"
          onClick={() => push('/tools/validity-brigade/collected-items')}
        />
      </XFooter>
    </XPage>
  );
}
