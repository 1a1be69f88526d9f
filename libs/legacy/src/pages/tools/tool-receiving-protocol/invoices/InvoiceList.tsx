import { useSharedState } from '@mobile/feature-kit';
import { XCheckbox, XIcon } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { PageStore } from '../page-store';
import { changeInvoice, type GatheredInvoice, keyOf } from './gathered-invoice';
import { refreshListNotaFiscal } from './refresh-list';
import { removeAllitemNf, removeItemNf } from './remove-nf';

const GREEN = '#32D74B';
const AMBER = '#FFB700';

/** The user ticks the invoices for which a protocol is made, or whose receiving starts. */
export function InvoiceList({ page }: { page: PageStore }) {
  const { listNF, checkHeader: isHeaderTicked } = useSharedState(page.state);
  const [isRemoving, setRemoving] = useState(false);

  /** Goes by what the box itself has last done. Ticks of single invoices don't change it. */
  function toggleAll() {
    const checked = !isHeaderTicked;
    page.set({ checkHeader: checked, listNF: listNF.map((invoice) => ({ ...invoice, checked })) });
  }

  const toggle = (invoice: GatheredInvoice) =>
    page.set({ listNF: changeInvoice(listNF, invoice, { checked: !invoice.checked }) });

  /** For all invoices, chosen or not. It asks first: the app can't put them back under their protocol. */
  function askToRemoveAll() {
    if (isRemoving) return;
    page.showDialog({
      message: 'Deseja realmente excluir o protocolo de todas as notas fiscais da lista?',
      async onConfirm() {
        setRemoving(true);
        await removeAllitemNf(page, listNF);
        setRemoving(false);
      },
    });
  }

  return (
    <div className="scan-container">
      <div className="scan-container-header">
        <XCheckbox checked={isHeaderTicked} onChange={toggleAll} label="Todas" />
        <div>
          Notas:&nbsp;<span>{listNF.length}</span>
          {/* The invoices stay under their protocol, unlike after "Remover todas". */}
          <RoundButton name="Limpar lista" icon="brush" onClick={page.resetExceptTypedInvoice} />
          <RoundButton
            name="Atualizar lista"
            icon="refresh-cw"
            onClick={() => refreshListNotaFiscal(page)}
          />
          <RoundButton
            name="Remover todas"
            icon="trash"
            isBusy={isRemoving}
            onClick={askToRemoveAll}
          />
        </div>
      </div>
      {listNF.map((invoice) => (
        <Invoice
          key={keyOf(invoice)}
          invoice={invoice}
          toggle={() => toggle(invoice)}
          askToRemove={() => removeItemNf(page, invoice)}
        />
      ))}
    </div>
  );
}

interface InvoiceProps {
  invoice: GatheredInvoice;
  toggle(): void;
  askToRemove(): void;
}

function Invoice({ invoice, toggle, askToRemove }: InvoiceProps) {
  const { nu_notafiscal, nu_serie, fl_status, id: protocol, checked } = invoice;
  const color = fl_status === 'Finalizada' ? GREEN : AMBER;
  return (
    <section aria-label={`Nota ${nu_notafiscal}`}>
      <div className="scan-container-body">
        <XCheckbox checked={checked} onChange={toggle} />
        <dl className="scan-content-body">
          <Detail name="Nota">{nu_notafiscal}</Detail>
          <Detail name="Série">{nu_serie}</Detail>
          <Detail name="Status" color={color}>
            {fl_status}
          </Detail>
        </dl>
        <RoundButton name={`Remover nota ${nu_notafiscal}`} icon="trash" onClick={askToRemove} />
      </div>
      <dl className="scan-content-footer">
        <Detail name="Protocolo" color={color}>
          {protocol}
        </Detail>
      </dl>
    </section>
  );
}

interface DetailProps {
  name: string;
  color?: string;
  children?: string | number | null;
}

const Detail = ({ name, color, children }: DetailProps) => (
  <div>
    <dt>{name}</dt>
    <dd style={{ color }}>{children}</dd>
  </div>
);

interface RoundButtonProps {
  name: string;
  icon: 'brush' | 'refresh-cw' | 'trash';
  isBusy?: boolean;
  onClick(): void;
}

const RoundButton = ({ name, icon, isBusy, onClick }: RoundButtonProps) => (
  <button
    type="button"
    className="btn-rd"
    aria-label={name}
    aria-busy={isBusy || undefined}
    onClick={onClick}
  >
    <XIcon name={`${icon}-outline`} size="s" />
  </button>
);
