import { LoadFailed, useErrorNotice, useFetch, useGoBack } from '@mobile/feature-kit';
import { type IUserDiscounts, UserDiscountClient } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XHeader, XPage, XSelect, XText } from '@team_tovi/kelpa';
import { useState } from 'react';
import { DiscountTiles } from '../components/DiscountTiles';
import { Purchases } from '../components/Purchases';
import { useProfile } from '../contexts/use-profile';
import { defaultFlag, FLAGS } from '../discounts/discount-flags';
import { discountSummary } from '../discounts/discount-summary';

const NONE: IUserDiscounts = { discounts: [], sales: [] };

/** The service knows employees by their CPF. Users without one have no discounts. */
function useDiscounts() {
  const { userCPF: cpf = '', arePermissionsKnown } = useProfile();
  const result = useFetch({
    queryKey: ['discounts', cpf],
    queryFn: ({ readFrom }) => readFrom(UserDiscountClient).getByCpf(cpf),
    enabled: Boolean(cpf),
  });
  return cpf || !arePermissionsKnown ? result : { ...result, data: NONE };
}

/** The user's discounts as an employee, and what they have bought with them. */
export function UserDiscounts() {
  const { userPerm } = useProfile();
  const goBack = useGoBack();
  const { data: discounts, hasFailed, refetch } = useDiscounts();
  useErrorNotice(hasFailed, 'Erro ao buscar descontos');
  // New rights may come with another own store, and put the page back on its banner.
  const [selected, setSelected] = useState<{ flag: string; userPerm: typeof userPerm }>();
  const flag =
    selected?.userPerm === userPerm
      ? selected.flag
      : defaultFlag(userPerm.userDefinition.defaultStore);

  return (
    <XPage>
      <XHeader title="Meus descontos" onBack={goBack}>
        <XSelect
          border="solid"
          value={flag}
          options={FLAGS}
          modalTitle="Meus descontos"
          modalSubtitle="Selecione a bandeira"
          modalSize="auto"
          confirmText="Selecionar"
          // A cleared choice means Quenby, not the banner of the user's own store.
          onChange={(option) =>
            setSelected({ flag: option ? String(option.value) : defaultFlag(), userPerm })
          }
        />
      </XHeader>
      <XBody isFull={!discounts} skeleton={!discounts && !hasFailed}>
        {discounts ? (
          <XBox gap="l">
            <XText fontSize={11} color="medium">
              Verifique seu saldo disponível no extrato da sua conta
            </XText>
            <DiscountTiles summary={discountSummary(discounts, flag)} />
            <XText fontSize={8} weight="bold">
              Minhas compras
            </XText>
            <Purchases sales={discounts.sales.filter((sale) => sale.rot_Bandeira === flag)} />
          </XBox>
        ) : (
          <LoadFailed onRetry={refetch} />
        )}
      </XBody>
    </XPage>
  );
}
