import { XBox, XEmptyState, XModal, XOptionRadioButton, XText } from '@team_tovi/kelpa';
import { useTaskEE } from '../contexts/EEProvider';
import type { PrinterChoice } from './use-printer-choice';

const TYPES = [
  { type: 'mobile', label: 'Impressão Móvel' },
  { type: 'pricefy', label: 'Impressão Pricefy' },
] as const;

/** Asks how labels are printed, and on which of the store's printers. */
export function PrinterDialogs({ choice }: { choice: PrinterChoice }) {
  const state = useTaskEE();
  const { store, printerType, setPrinterType, mobilePrinters } = state;
  const { selectedPrinter, setSelectedPrinter } = state;
  const { openDialog, setOpenDialog, isSearching, chooseMobile, openPrintPage } = choice;
  const printers = mobilePrinters?.printers ?? [];
  // Wholesale stores that have mobile printers use no other. If none is found, they can still use Pricefy.
  const canChooseType = store?.Loja.erp !== 'consinco' || printers.length === 0;
  const leavePrinters = () => setOpenDialog(canChooseType ? 'type' : undefined);
  return (
    <>
      <XModal
        visible={openDialog === 'type'}
        title="Selecione o tipo de impressão desejada."
        actions={[
          { key: 'next', text: 'Seguinte', type: 'solid', disabled: !printerType },
          { key: 'back', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => {
          if (key === 'back') setOpenDialog(undefined);
          else if (printerType === 'mobile') void chooseMobile();
          else openPrintPage();
        }}
        onClose={() => setOpenDialog(undefined)}
      >
        <XBox gap="s">
          {TYPES.map(({ type, label }) => (
            <XOptionRadioButton
              key={type}
              label={label}
              selected={type === printerType}
              onChange={() => setPrinterType(type)}
            />
          ))}
        </XBox>
      </XModal>
      <XModal
        visible={openDialog === 'printer'}
        title="Selecione a impressora móvel."
        actions={[
          {
            key: 'next',
            text: 'Seguinte',
            type: 'solid',
            disabled: !selectedPrinter || !printers.includes(selectedPrinter),
          },
          { key: 'back', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => (key === 'next' ? openPrintPage() : leavePrinters())}
        onClose={leavePrinters}
      >
        {printers.length === 0 && !isSearching && (
          <XEmptyState type="warning" title="Nenhuma impresora encontrada" />
        )}
        <XBox gap="s">
          {isSearching && <XText color="dim">Buscando impressoras disponíveis...</XText>}
          {printers.map((name) => (
            <XOptionRadioButton
              key={name}
              label={name}
              selected={name === selectedPrinter}
              onChange={() => setSelectedPrinter(name)}
            />
          ))}
        </XBox>
      </XModal>
    </>
  );
}
