import { notify, scanProduct } from '@mobile/feature-kit';
import type { IProduct, IProductCode } from '@mobile/ondra-br-common-components';
import { isNativePhone } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { XBox, XCardScan, XOptionRadioButton } from '@team_tovi/kelpa';
import { useRef, useState } from 'react';
import styles from './CodeEntry.module.css';

interface CodeEntryProps {
  /** Gives the product if there is a new one. */
  addProduct(code: IProductCode): Promise<IProduct | undefined>;
}

const CODE_TYPES = { ean: 'EAN', sku: 'SKU' } as const;

/** Takes the code of a product that is to be counted, scanned or typed. */
export function CodeEntry({ addProduct }: CodeEntryProps) {
  const [type, setType] = useState<IProductCode['type']>('ean');
  const [value, setValue] = useState('');
  const scanner = useScanner();
  /** The code that is being looked up, so that a second "Enter" doesn't look it up again. */
  const searchedCode = useRef('');

  /** Looks the typed code up. The next one can be typed meanwhile. */
  async function onSubmit() {
    if (!value) return notify('warning', 'É preciso inserir o código para pesquisar');
    if (searchedCode.current === value) return;
    searchedCode.current = value;
    // Stays for 60 seconds, or until `addProduct` tells the outcome in a notice of its own.
    notify('loading', 'Pesquisando...', { duration: 60 });
    const product = await addProduct({ type, value });
    if (searchedCode.current === value) searchedCode.current = '';
    if (product) setValue((typed) => (typed === value ? '' : typed));
  }
  return (
    <XBox gap="s">
      <div className={styles.types}>
        {(['ean', 'sku'] as const).map((option) => (
          <XOptionRadioButton
            key={option}
            label={CODE_TYPES[option]}
            selected={type === option}
            onChange={() => {
              setType(option);
              setValue('');
            }}
          />
        ))}
      </div>
      <XCardScan
        size="s"
        inputMode="numeric"
        placeholder="Digite o código..."
        value={value}
        onChange={(typed) => setValue(typed.replace(/\D/g, ''))}
        onSubmit={onSubmit}
        // Only phones can scan, and no package shows its SKU.
        showScan={type === 'ean' && isNativePhone()}
        // Codes are typed here, so the scanner needs no field for them.
        onScan={() => scanProduct(scanner, { manual: false, lookup: addProduct })}
      />
    </XBox>
  );
}
