import { useMembers } from '@mobile/feature-kit';
import { CPF } from '@mobile/platform';
import { InputComponent } from '../../../../components/InputComponent';
import { DigitsInput } from '../DigitsInput';
import type { Page, PageState } from '../page-state';
import { PLATE } from './read-forms';

interface DriverFieldProps {
  page: Page;
}

/** Keeps a text that was typed about the driver. The forms of both steps share it. */
export const setDriverText = (page: Page, name: keyof PageState['driverData']) => (text: string) =>
  page.set({ driverData: { ...page.get().driverData, [name]: text } });

/** The fields for the driver's CPF and name. */
export function DriverIdentity({ page }: DriverFieldProps) {
  const { driverData, driverMarks } = useMembers(page.state);
  return (
    <>
      <DigitsInput
        label="CPF do motorista"
        kind={CPF}
        placeholder="Digite apenas os números do CPF"
        value={driverData.cpf}
        showError={driverMarks.validateCpf}
        showMessageError="O CPF do motorista informado é inválido"
        onChange={setDriverText(page, 'cpf')}
      />
      <InputComponent
        label="Nome do motorista"
        placeholder="Digite o nome do motorista"
        value={driverData.name}
        showError={driverMarks.validateName}
        showMessageError="O nome do motorista é inválido"
        onChange={setDriverText(page, 'name')}
      />
    </>
  );
}

/** The field for the truck's plate. */
export function PlateField({ page }: DriverFieldProps) {
  const { driverData, driverMarks } = useMembers(page.state);
  return (
    <DigitsInput
      label="Placa de veiculo"
      kind={PLATE}
      placeholder="Digite a placa do veículo"
      value={driverData.board}
      showError={driverMarks.validateBoard}
      showMessageError="A placa do veículo é inválido"
      onChange={setDriverText(page, 'board')}
    />
  );
}
