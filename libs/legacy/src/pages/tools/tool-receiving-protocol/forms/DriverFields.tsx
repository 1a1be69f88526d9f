import { useSharedState } from '@mobile/feature-kit';
import { InputComponent } from '../../../../components/InputComponent';
import type { PageState, PageStore } from '../page-store';

interface DriverFieldProps {
  page: PageStore;
}

/** `DriverForm` and `StartReceivingForm` share these texts, so nobody types them twice. */
export const setDriverText =
  (page: PageStore, name: keyof PageState['driverData']) => (text: string) =>
    page.set({ driverData: { ...page.get().driverData, [name]: text } });

export function DriverIdentity({ page }: DriverFieldProps) {
  const { driverData, driverMarks: errors } = useSharedState(page.state);
  return (
    <>
      <InputComponent
        label="CPF do motorista"
        type="tel"
        max="11"
        placeholder="Digite apenas os números do CPF"
        value={driverData.cpf}
        showError={errors.validateCpf}
        showMessageError="O CPF do motorista informado é inválido"
        onChange={setDriverText(page, 'cpf')}
      />
      <InputComponent
        label="Nome do motorista"
        placeholder="Digite o nome do motorista"
        value={driverData.name}
        showError={errors.validateName}
        showMessageError="O nome do motorista é inválido"
        onChange={setDriverText(page, 'name')}
      />
    </>
  );
}

/**
 * With `dropsDashes` the plate may be typed as it is written on older cars: "ABC-1234". The group wants only
 * `DriverForm` to take it so.
 */
export function PlateField({ page, dropsDashes }: DriverFieldProps & { dropsDashes?: boolean }) {
  const { driverData, driverMarks: errors } = useSharedState(page.state);
  const setPlate = setDriverText(page, 'board');
  return (
    <InputComponent
      label="Placa de veiculo"
      max={dropsDashes ? '8' : '7'}
      placeholder="Digite a placa do veículo"
      value={driverData.board}
      showError={errors.validateBoard}
      showMessageError="A placa do veículo é inválido"
      onChange={(text, isComposing) =>
        setPlate(dropsDashes && !isComposing ? text.replaceAll('-', '').slice(0, 7) : text)
      }
    />
  );
}
