import { LoadFailed, latest, notify, useGoBack, withOverlay } from '@mobile/feature-kit';
import { type IUserDiscounts, UserDiscountClient } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XHeader, XPage, XSelect, XText } from '@team_tovi/kelpa';
import { useCallback, useEffect, useState } from 'react';
import { DiscountTiles } from '../components/DiscountTiles';
import { Purchases } from '../components/Purchases';
import { useProfile } from '../contexts/use-profile';
import { defaultFlag, FLAGS } from '../discounts/discount-flags';
import { discountSummary } from '../discounts/discount-summary';
import type { IUserPermissions } from '../session/permission-queries';

export function UserDiscounts() {
  const { userCPF, userPerm } = useProfile();
  const goBack = useGoBack();
  const [userDiscounts, setUserDiscounts] = useState<IUserDiscounts>();
  const [hasFailed, setHasFailed] = useState(false);
  const [chosen, setChosen] = useState<{ flag: string; under: IUserPermissions }>();

  // A choice lasts until the rights are checked again.
  const selectedFlag =
    chosen?.under === userPerm ? chosen.flag : defaultFlag(userPerm.userDefinition.defaultStore);

  const [fetchDiscounts] = useState(() =>
    latest(async (isNewest, cpf: string) => {
      setHasFailed(false);
      try {
        const answer = await UserDiscountClient.getByCpf(cpf);
        if (isNewest()) setUserDiscounts(answer);
      } catch {
        if (!isNewest()) return;
        setHasFailed(true);
        notify('error', 'Erro ao buscar descontos');
      }
    }),
  );
  const load = useCallback(() => {
    if (userCPF) withOverlay('Buscando...', () => fetchDiscounts(userCPF));
  }, [userCPF, fetchDiscounts]);
  useEffect(() => {
    load();
    return fetchDiscounts.drop;
  }, [load, fetchDiscounts]);

  return (
    <XPage>
      <XHeader title="Meus descontos" onBack={goBack}>
        <XSelect
          border="solid"
          value={selectedFlag}
          options={FLAGS}
          modalTitle="Meus descontos"
          modalSubtitle="Selecione a bandeira"
          modalSize="auto"
          confirmText="Selecionar"
          onChange={(option) =>
            setChosen({ flag: option ? String(option.value) : defaultFlag(), under: userPerm })
          }
        />
      </XHeader>
      <XBody isFull={!userDiscounts} skeleton={!userDiscounts && !hasFailed}>
        {userDiscounts ? (
          <XBox gap="l">
            <XText fontSize={11} color="medium">
              Verifique seu saldo disponível no extrato da sua conta
            </XText>
            <DiscountTiles summary={discountSummary(userDiscounts, selectedFlag)} />
            <XText fontSize={8} weight="bold">
              Minhas compras
            </XText>
            <Purchases
              sales={userDiscounts.sales.filter(
                ({ rot_Bandeira }) => rot_Bandeira === selectedFlag,
              )}
            />
          </XBox>
        ) : (
          <LoadFailed load={load} />
        )}
      </XBody>
    </XPage>
  );
}
