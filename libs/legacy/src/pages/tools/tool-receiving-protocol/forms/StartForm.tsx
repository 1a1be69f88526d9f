import { useMembers } from '@mobile/feature-kit';
import { CPF, clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { useState } from 'react';
import { InputComponent } from '../../../../components/InputComponent';
import { SelectComponent } from '../../../../components/SelectComponent';
import { DigitsInput } from '../DigitsInput';
import { type Page, USUAL_DDD } from '../page-state';
import { DriverIdentity, PlateField, setDriverText } from './DriverFields';
import { MOBILE, readMobile } from './mobile-number';
import { ProtocolForm } from './ProtocolForm';
import { CNPJ, RNTRC } from './read-forms';
import { startReceiving } from './start-receiving';

/** Asks about driver, companion and carrier, before the goods are taken in. */
export function StartForm({ page }: { page: Page }) {
  const { driverData, driverMarks, companionData, carrierData, dddPhone } = useMembers(page.state);
  /** The area code that the user has picked. The usual one is there from the start, and is shown only once picked. */
  const [picked, setPicked] = useState(dddPhone === USUAL_DDD ? undefined : dddPhone);
  const mobile = readMobile(driverData.phone);
  const setCompanionText = (name: keyof typeof companionData) => (text: string) =>
    page.set({ companionData: { ...page.get().companionData, [name]: text } });
  const setCarrierText = (name: keyof typeof carrierData) => (text: string) =>
    page.set({ carrierData: { ...page.get().carrierData, [name]: text } });
  const now = dayjs(clock.now());
  return (
    <ProtocolForm page={page} onConfirm={() => startReceiving(page)}>
      <DriverIdentity page={page} />
      <SelectComponent
        picked={mobile?.areaCode ?? picked}
        onChange={(dddPhone) => {
          setPicked(dddPhone);
          page.set({ dddPhone });
        }}
      />
      <DigitsInput
        label="Nº do celular *"
        kind={MOBILE}
        value={driverData.phone}
        showError={driverMarks.validatePhone && !mobile}
        showMessageError="O número do celular é inválido"
        onChange={setDriverText(page, 'phone')}
      />
      <InputComponent
        label="Nome Acompanhante"
        value={companionData.name}
        onChange={setCompanionText('name')}
      />
      <DigitsInput
        label="CPF do acompanhante"
        kind={CPF}
        placeholder="Digite o CPF do acompanhante"
        value={companionData.cpf}
        onChange={setCompanionText('cpf')}
      />
      <PlateField page={page} />
      <DigitsInput
        label="RNTRC*"
        kind={RNTRC}
        value={carrierData.RNTRC}
        onChange={setCarrierText('RNTRC')}
      />
      <InputComponent
        label="Nome do transportador"
        value={carrierData.name}
        onChange={setCarrierText('name')}
      />
      <DigitsInput
        label="CNPJ do transportador"
        kind={CNPJ}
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
