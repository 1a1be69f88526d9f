import { notify, scanProduct } from '@mobile/feature-kit';
import type { IProduct, IProductCode } from '@mobile/ondra-br-common-components';
import { isNativePhone } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { XBox, XCardScan, XOptionRadioButton } from '@team_tovi/kelpa';
import { useRef, useState } from 'react';
import styles from './CodeEntry.module.css';

interface CodeEntryProps {
  /** Gives the product if there is a new one. */
  add(code: IProductCode): Promise<IProduct | undefined>;
}

const TYPES = { ean: 'EAN', sku: 'SKU' } as const;

/** Codes are printed in groups of digits, and some users type the gaps. */
const digitsOf = (typed: string) => typed.replace(/\D/g, '');

/** Where the user says which product is to be counted: with the camera, or by typing one of its codes. */
export function CodeEntry({ add }: CodeEntryProps) {
  const [type, setType] = useState<IProductCode['type']>('ean');
  const [typed, setTyped] = useState('');
  const scanner = useScanner();
  /** The code that is being looked up. A second "Enter" doesn't look the same code up again. */
  const searched = useRef('');

  /** Looks the typed code up. The next one can be typed meanwhile. */
  async function onSubmit() {
    const value = digitsOf(typed);
    if (!value) return notify('warning', 'É preciso inserir o código para pesquisar');
    if (searched.current === value) return;
    searched.current = value;
    // `add` tells the outcome in another notice, which takes the place of this one.
    notify('loading', 'Pesquisando...', { duration: 60 });
    const product = await add({ type, value });
    if (searched.current === value) searched.current = '';
    if (product) setTyped((now) => (digitsOf(now) === value ? '' : now));
  }
  return (
    <XBox gap="s">
      <div className={styles.types}>
        {(['ean', 'sku'] as const).map((option) => (
          <XOptionRadioButton
            key={option}
            label={TYPES[option]}
            selected={type === option}
            onChange={() => {
              setType(option);
              setTyped('');
            }}
          />
        ))}
      </div>
      <XCardScan
        size="s"
        inputMode="numeric"
        placeholder="Digite o código..."
        value={typed}
        onChange={setTyped}
        onSubmit={onSubmit}
        showScan={type === 'ean' && isNativePhone()}
        onScan={() => scanProduct(scanner, { manual: false, lookup: add })}
      />
    </XBox>
  );
}
