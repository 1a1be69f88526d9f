import { useGoBack } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XOptionRadioButton,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { _translate } from '../texts';

/** The order of the counted list: newest (`more`) or oldest (`less`) record first. */
export function FilterScreen() {
  const { tagStore, methodFilter, setMethodFilter } = useReceivedMerchandiseContext();
  const goBack = useGoBack();
  return (
    <XPage>
      <XHeader title={_translate('FILTER')} tags={tagStore} sticky onBack={goBack} />
      <XBody>
        <XBox gap="s">
          <XText weight="bold">Ver por</XText>
          <XOptionRadioButton
            label={_translate('MORE_RECENT')}
            selected={methodFilter.more}
            onChange={() => setMethodFilter({ more: true, less: false })}
          />
          <XOptionRadioButton
            label={_translate('LESS_RECENT')}
            selected={methodFilter.less}
            onChange={() => setMethodFilter({ more: false, less: true })}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton text={_translate('APPLY_FILTER')} size="l" onClick={goBack} />
      </XFooter>
    </XPage>
  );
}
