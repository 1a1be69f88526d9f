import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { capitalize, HeaderProduct } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XFloatButton, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useLocation } from 'react-router-dom';
import { MaterialDetailHeader } from '../components/MaterialDetailHeader';
import MaterialTaskButtons from '../components/MaterialTaskButtons';
import { useMaterialContext } from '../contexts/material-context';
import { useConsultedProduct } from '../contexts/use-consulted-product';
import type { TaskButtonsHost } from '../tasks/task-cards';
import { useConsultScan } from './use-consult-scan';

interface ConsultedProductProps {
  title: string;
  isManager: boolean;
  /** Below the figures of the header. */
  header?: ReactNode;
  /** Which buttons the page offers. */
  taskButtons: TaskButtonsHost;
  children: ReactNode;
}

/** What both pages about a scanned product have in common. The next product can be scanned there. */
export function ConsultedProduct(props: ConsultedProductProps) {
  const { title, isManager, header, taskButtons, children } = props;
  // Managers can request another minimum stock, which needs its figures.
  const lookupParams = {
    isManager,
    fetchDizezuvu: true,
    ...(isManager && { isMinimumStock: true }),
  };
  // Without a scanned product, the hook leads back to the page before.
  const product = useConsultedProduct(lookupParams);
  const {
    status: productTags,
    tillPrice,
    validity,
    setValidity,
    setConfirmTaskModal,
  } = useMaterialContext();
  const { store } = useProfile();
  const { pathname } = useLocation();
  const goBack = useGoBack();
  const scan = useConsultScan();
  if (!product) return null;

  const scanNext = () => scan({ route: pathname, replace: true, lookupParams });
  return (
    <XPage>
      <HeaderProduct
        onBack={goBack}
        tags={[
          { text: store?.Loja.id ?? '', type: 'text' },
          { text: title, type: 'text' },
        ]}
        src={product.imageUrl}
        ean={product.ean}
        sku={product.sku}
        productDescription={capitalize(product.longName)}
        descriptionLineClamp={2}
        states={productTags}
      >
        <MaterialDetailHeader />
        {header}
      </HeaderProduct>
      <XBody>
        <XBox gap="l">
          <div>{children}</div>
          <MaterialTaskButtons
            {...taskButtons}
            product={product}
            dizezuvu={tillPrice.dizezuvu}
            pendingTillPrice={tillPrice.pendingTillPrice}
            validity={validity}
            setValidity={setValidity}
            setConfirmTaskModal={setConfirmTaskModal} // `MaterialProvider` shows the dialog
            autoSelectLabel // the product decides on its label model
          />
        </XBox>
      </XBody>
      <XFloatButton
        icon="scan-outline"
        label="Escanear código"
        placement="right"
        onClick={scanNext}
      />
    </XPage>
  );
}
