import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { FlagSelect } from '../components/FlagSelect';
import { useProfile } from '../contexts/use-profile';

/** Handed to the page with the banner's stores. */
export interface SelectedFlag {
  idCRM: string;
}

/** The first step to another store: its banner. */
export function StoreFlag() {
  const { store } = useProfile();
  const { push } = useNavigation();
  return (
    <FlagSelect
      title="Selecione a bandeira"
      onBack={useGoBack()}
      flagActive={store?.Loja.flag_idCrm}
      onClickFlag={(idCRM) =>
        push('/my-profile/store/flag/select', { idCRM } satisfies SelectedFlag)
      }
    />
  );
}
