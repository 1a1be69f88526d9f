import { useSharedState } from '@mobile/feature-kit';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { InputComponent } from '../../../../components/InputComponent';
import { SelectComponent as AreaCodeSelect } from '../../../../components/SelectComponent';
import { type PageStore, USUAL_DDD } from '../page-store';
import { DriverIdentity, PlateField, setDriverText } from './DriverFields';
import { ProtocolForm } from './ProtocolForm';
import { startReceiving } from './start-receiving';

/**
 * Drops the dots and dashes that people write in a number: its last digits would find no room. A digit too many changes
 * nothing, or it would push out the last one.
 */
const digitsOnly =
  (max: number, setDigits: (digits: string) => void) => (text: string, isComposing: boolean) => {
    const digits = text.replace(/\D/g, '');
    if (digits.length <= max) setDigits(isComposing ? text : digits);
  };

/** Asks about driver, companion and carrier, before the goods are taken in. */
export function StartReceivingForm({ page }: { page: PageStore }) {
  const { driverData, companionData, carrierData, dddPhone } = useSharedState(page.state);
  const setCompanionText = (name: keyof typeof companionData) => (text: string) =>
    page.set({ companionData: { ...page.get().companionData, [name]: text } });
  const setCarrierText = (name: keyof typeof carrierData) => (text: string) =>
    page.set({ carrierData: { ...page.get().carrierData, [name]: text } });
  // Only shown: what is sent is when the form was opened.
  const now = dayjs(clock.now());
  return (
    <ProtocolForm page={page} onConfirm={() => startReceiving(page)}>
      <DriverIdentity page={page} />
      <AreaCodeSelect
        // The usual area code holds without being picked, and the field still asks for one.
        defaultValue={dddPhone === USUAL_DDD ? undefined : dddPhone}
        onChange={(dddPhone) => page.set({ dddPhone })}
      />
      <InputComponent
        label="Nº do celular *"
        type="tel"
        max="10" // with the dash
        value={driverData.phone}
        onChange={digitsOnly(9, setDriverText(page, 'phone'))}
      />
      <InputComponent
        label="Nome Acompanhante"
        value={companionData.name}
        onChange={setCompanionText('name')}
      />
      <InputComponent
        label="CPF do acompanhante"
        type="tel"
        max="14"
        placeholder="Digite o CPF do acompanhante"
        value={companionData.cpf}
        onChange={digitsOnly(11, setCompanionText('cpf'))}
      />
      <PlateField page={page} />
      <InputComponent
        label="RNTRC*"
        type="tel"
        max="8"
        value={carrierData.RNTRC}
        onChange={setCarrierText('RNTRC')}
      />
      <InputComponent
        label="Nome do transportador"
        value={carrierData.name}
        onChange={setCarrierText('name')}
      />
      <InputComponent
        label="CNPJ do transportador"
        type="tel"
        max="14"
        value={carrierData.cnpj}
        onChange={setCarrierText('cnpj')}
      />
      <div className="protocol-hours-container">
        <b>Início do recebimento</b>
        <div className="protocol-hours">
          <span>{now.format('DD/MM/YYYY')}</span>
          <span>{now.format('HH:mm:ss')} hrs</span>
        </div>
      </div>
    </ProtocolForm>
  );
}
