import { useMembers } from '@mobile/feature-kit';
import { clock } from '@mobile/platform';
import { InputComponent } from '../../../../components/InputComponent';
import { SelectComponent } from '../../../../components/SelectComponent';
import { type Page, USUAL_DDD } from '../page-state';
import { DriverIdentity, PlateField, typeDriver } from './DriverFields';
import { ProtocolForm } from './ProtocolForm';
import { startReceiving } from './start-receiving';

/** Who brings the goods that are about to be taken in. */
export function StartForm({ page }: { page: Page }) {
  const { driverData, companionData, carrierData, dddPhone } = useMembers(page.state);
  const typeCompanion = (name: keyof typeof companionData) => (text: string) =>
    page.set({ companionData: { ...page.get().companionData, [name]: text } });
  const typeCarrier = (name: keyof typeof carrierData) => (text: string) =>
    page.set({ carrierData: { ...page.get().carrierData, [name]: text } });
  const now = clock.now();
  return (
    <ProtocolForm page={page} onConfirm={() => startReceiving(page)}>
      <DriverIdentity page={page} />
      <SelectComponent
        picked={dddPhone === USUAL_DDD ? undefined : dddPhone}
        onChange={(dddPhone) => page.set({ dddPhone })}
      />
      <InputComponent
        label="Nº do celular *"
        type="tel"
        max="9"
        value={driverData.phone}
        onChange={typeDriver(page, 'phone')}
      />
      <InputComponent
        label="Nome Acompanhante"
        value={companionData.name}
        onChange={typeCompanion('name')}
      />
      <InputComponent
        label="CPF do acompanhante"
        type="tel"
        max="11"
        placeholder="Digite o CPF do acompanhante"
        value={companionData.cpf}
        onChange={typeCompanion('cpf')}
      />
      <PlateField page={page} />
      <InputComponent
        label="RNTRC*"
        type="tel"
        max="8"
        value={carrierData.RNTRC}
        onChange={typeCarrier('RNTRC')}
      />
      <InputComponent
        label="Nome do transportador"
        value={carrierData.name}
        onChange={typeCarrier('name')}
      />
      <InputComponent
        label="CNPJ do transportador"
        type="tel"
        max="14"
        value={carrierData.cnpj}
        onChange={typeCarrier('cnpj')}
      />
      <div className="protocol-hours-container">
        <b>Início do recebimento</b>
        <div className="protocol-hours">
          <span>{now.toLocaleDateString('pt-BR')}</span>
          <span>{now.toLocaleTimeString('pt-BR')} hrs</span>
        </div>
      </div>
    </ProtocolForm>
  );
}
