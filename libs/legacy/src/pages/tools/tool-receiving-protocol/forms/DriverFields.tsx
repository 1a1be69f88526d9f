import { useMembers } from '@mobile/feature-kit';
import { InputComponent } from '../../../../components/InputComponent';
import type { Page, PageState } from '../page-state';

interface DriverFieldProps {
  page: Page;
}

/** Both forms share what was typed. */
export const typeDriver = (page: Page, name: keyof PageState['driverData']) => (text: string) =>
  page.set({ driverData: { ...page.get().driverData, [name]: text } });

export function DriverIdentity({ page }: DriverFieldProps) {
  const { driverData, driverMarks } = useMembers(page.state);
  return (
    <>
      <InputComponent
        label="CPF do motorista"
        type="tel"
        max="11"
        placeholder="Digite apenas os números do CPF"
        value={driverData.cpf}
        showError={driverMarks.validateCpf}
        showMessageError="O CPF do motorista informado é inválido"
        onChange={typeDriver(page, 'cpf')}
      />
      <InputComponent
        label="Nome do motorista"
        placeholder="Digite o nome do motorista"
        value={driverData.name}
        showError={driverMarks.validateName}
        showMessageError="O nome do motorista é inválido"
        onChange={typeDriver(page, 'name')}
      />
    </>
  );
}

/** With `withoutDashes` a plate may be typed as it is written on older cars. */
export function PlateField({
  page,
  withoutDashes,
}: DriverFieldProps & { withoutDashes?: boolean }) {
  const { driverData, driverMarks } = useMembers(page.state);
  const type = typeDriver(page, 'board');
  return (
    <InputComponent
      label="Placa de veiculo"
      max={withoutDashes ? '8' : '7'}
      placeholder="Digite a placa do veículo"
      value={driverData.board}
      showError={driverMarks.validateBoard}
      showMessageError="A placa do veículo é inválido"
      onChange={(text) => type(withoutDashes ? text.replaceAll('-', '').slice(0, 7) : text)}
    />
  );
}
