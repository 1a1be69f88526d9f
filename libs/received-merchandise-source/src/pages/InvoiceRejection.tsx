import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import { NotFound } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XHeader, XModal, XPage, XSearchInput, XSkeleton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { ReasonCards } from '../components/ReasonCards';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import type { RefusalReason } from '../invoice/search-reasons';
import { _translate } from '../texts';

const SKELETON_ROWS = Array.from({ length: 10 }, (_, index) => index);

/** Refuses the whole invoice. */
export function InvoiceRejection() {
  const {
    tagStore,
    isSendingDecision,
    reasons: allReasons,
    reasonsFound,
    ...context
  } = useReceivedMerchandiseContext();
  const { areReasonsLoading, propsSearchReason, refuseInvoice } = context;
  const { handleGoInvoiceRecuse: loadReasons } = context;
  const loading = isSendingDecision || areReasonsLoading;
  const [chosenReason, setChosenReason] = useState<RefusalReason>();
  return (
    <XPage>
      <XHeader
        title={_translate('REFUSE_INVOICE')}
        tags={tagStore}
        sticky
        skeleton={loading}
        onBack={useGoBack()}
      />
      <XBody isFull>
        {loading ? (
          <XBox gap="s">
            {SKELETON_ROWS.map((row) => (
              <XSkeleton key={row} type="image" size="s" width="xl" />
            ))}
          </XBox>
        ) : allReasons.length === 0 ? (
          // An empty list mostly means that loading has failed.
          <LoadFailed
            title={_translate('NOTHING_TO_SHOW')}
            onRetry={loadReasons}
            retriesOnceOnline
          />
        ) : (
          <XBox gap="s">
            <XSearchInput {...propsSearchReason} />
            {reasonsFound.length === 0 && <NotFound title={_translate('NOTHING_TO_SHOW')} />}
            <ReasonCards onChoose={setChosenReason} />
          </XBox>
        )}
      </XBody>
      <XModal
        visible={chosenReason !== undefined}
        size="auto"
        icon="alert-outline"
        title="Deseja recusar a nota fiscal?"
        subtitle={chosenReason?.reasonsTitle}
        actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
        onActionClick={() => {
          setChosenReason(undefined);
          if (chosenReason) void refuseInvoice(chosenReason.reasonsCode);
        }}
        onClose={() => setChosenReason(undefined)}
      />
    </XPage>
  );
}
