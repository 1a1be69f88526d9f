import { useNavigation } from '@mobile/feature-kit';
import { XBody, XButton, XHeader, XPage } from '@team_tovi/kelpa';

/** The page below the one that asks for codes, so that one can see where "back" leads. */
export function StartPage() {
  const { push } = useNavigation();
  return (
    <XPage>
      <XHeader title="Início" />
      <XBody>
        <XButton text="Ler códigos" onClick={() => push('/asking')} />
      </XBody>
    </XPage>
  );
}
