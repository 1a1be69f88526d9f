import { useGoBack } from '@mobile/feature-kit';
import { HeaderProduct } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XButton, XFooter, XPage, XSkeleton } from '@team_tovi/kelpa';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import { _translate } from '../../texts';
import { CountTabBar } from './CountTabBar';

/** Shown until the product is found again, or the page leads elsewhere. */
export function CountFormSkeleton() {
  const { tagStore, pass } = useReceivedMerchandiseContext();
  return (
    <XPage>
      <HeaderProduct onBack={useGoBack()} tags={tagStore} skeleton />
      <XBody>
        <XBox gap="m">
          <XSkeleton type="text" />
          <XSkeleton type="text" />
          <XSkeleton type="image" width="xl" />
          <XSkeleton type="image" size="xl" width="xl" />
          <XButton
            type="outline"
            size="l"
            text={_translate(pass === 'recount' ? 'RECOUNT_NEXT_ITEM' : 'COUNT_NEXT_ITEM')}
            loading
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton size="l" text={_translate('CONCLUDE')} loading />
      </XFooter>
      <CountTabBar />
    </XPage>
  );
}
