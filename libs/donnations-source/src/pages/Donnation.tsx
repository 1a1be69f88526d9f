import { isDocument, parseDocument, useGoBack, useNavigation } from '@mobile/feature-kit';
import { clock, formatDate } from '@mobile/platform';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCard,
  XFooter,
  XFormItem,
  XHeader,
  XPage,
  XSelect,
  XText,
  XTextField,
} from '@team_tovi/kelpa';
import { Navigate } from 'react-router-dom';
import { useDonnation } from '../contexts/donations-context';
import { useBeneficiary } from '../contexts/use-beneficiary';
import { isReadyForProducts } from '../donation/create-donation';
import { documentError } from '../donation/find-beneficiary';
import {
  CD_CHANNELS as DISTRIBUTION_CHANNELS,
  ORGANIZATIONS,
} from '../donation/sales-organizations';

/** The first step of a donation: what kind of order it is, in whose name, and for whom. */
export function Donnation() {
  const { store, donnationTypes, handleScan, ...work } = useDonnation();
  const { selectPreCollection: donation, changeDonation: change } = work;
  const { isSearching, search, cancel } = useBeneficiary(change);
  const goBack = useGoBack();
  const { push } = useNavigation();
  if (!donation) return <Navigate to="/tools/donnations" replace />;

  const handleDocumentChange = (typed: string) => {
    const cpfCnpj = parseDocument(typed);
    if (cpfCnpj === undefined) return; // more digits than a CNPJ has
    // A search that still runs is for the old number.
    cancel();
    change({ cpfCnpj, beneficiaryId: '', beneficiaryName: '' });
  };
  const canSearch = !isSearching && isDocument(donation.cpfCnpj);
  const handleContinue = () => {
    if (donation.products.length > 0) push('/tools/donnations/products');
    else handleScan();
  };
  const selects = [
    {
      title: 'Organização de vendas',
      options: ORGANIZATIONS,
      name: 'organizationId',
    },
    { title: 'Canal distribuição', options: DISTRIBUTION_CHANNELS, name: 'cdChannel' },
  ] as const;
  return (
    <XPage>
      <XHeader
        title="Doação"
        tags={[{ type: 'text', text: store?.Loja.id ?? '' }]}
        onBack={goBack}
      />
      <XBody>
        <XBox gap="l">
          <XFormItem label="Tipo de ordem">
            <XSelect
              title="Selecionar"
              modalTitle="Tipo de ordem"
              confirmText="Aplicar"
              options={(donnationTypes || []).map(({ id, description }) => ({
                value: id,
                label: `${description} - ${id}`,
              }))}
              value={donation.orderType}
              onChange={(option) => change({ orderType: option?.value ?? '' })}
            />
          </XFormItem>
          <XCard title="Dados organizacionais">
            <XBox gap="m">
              {selects.map(({ title, options, name }) => (
                <XFormItem key={name} label={title}>
                  <XSelect
                    title="Selecionar"
                    modalTitle={title}
                    confirmText="Aplicar"
                    options={options}
                    value={donation[name]}
                    onChange={(option) => change({ [name]: option?.value })}
                  />
                </XFormItem>
              ))}
            </XBox>
          </XCard>
          <XCard title="Dados beneficiário">
            <XBox gap="m">
              <XAlert
                type="info"
                title={`Data do pedido: ${formatDate(clock.today(), 'DD/MM/YYYY')}`}
              />
              <XTextField
                label="CPF / CNPJ"
                inputMode="numeric"
                placeholder="Insira o CPF ou CNPJ"
                value={donation.cpfCnpj}
                error={documentError(donation.cpfCnpj)}
                onChange={({ target }) => handleDocumentChange(target.value)}
                onKeyDown={({ key, currentTarget }) => {
                  if (key !== 'Enter' || !canSearch) return;
                  // The keyboard would cover who is found.
                  currentTarget.blur();
                  void search(donation.cpfCnpj);
                }}
                button={{
                  icon: 'chevron-right-outline',
                  label: 'Buscar beneficiário',
                  disabled: !canSearch,
                  onClick: () => void search(donation.cpfCnpj),
                }}
              />
              {isSearching && <XText color="dim">Buscando...</XText>}
              {!isSearching && donation.beneficiaryName && (
                <div>
                  <XText fontSize={11} color="medium">
                    Beneficiário
                  </XText>
                  <XText weight="bold">{donation.beneficiaryName}</XText>
                </div>
              )}
            </XBox>
          </XCard>
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          size="xl"
          text={donation.products.length > 0 ? 'Atualizar dados' : 'Pesquisar mercadoria'}
          disabled={isSearching || !isReadyForProducts(donation)}
          onClick={handleContinue}
        />
      </XFooter>
    </XPage>
  );
}
