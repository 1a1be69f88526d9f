import { hasCnpjCheckDigits, hasCpfCheckDigits } from './check-digits';

const isOneDigitRepeated = (digits: string) => /^(\d)\1*$/.test(digits);

/** Three letters and four digits, or one of the two common-market forms with a letter among the digits. */
const PLATE = /^[a-z]{3}(\d{4}|\d[a-z]\d{2}|\d{2}[a-z]\d)$/i;

/** Checks for form fields. Those for CPF and CNPJ refuse repeated digits, which `validarCPF` and `validarCNPJ` don't. */
export const FieldValidation = {
  isValidCPF(cpf: unknown): boolean {
    if (typeof cpf !== 'string') return false;
    const digits = cpf.replace(/[\s.-]/g, '');
    return hasCpfCheckDigits(digits) && !isOneDigitRepeated(digits);
  },

  isValidCNPJ(cnpj: string): boolean {
    const digits = cnpj.replace(/\D/g, '');
    return hasCnpjCheckDigits(digits) && !isOneDigitRepeated(digits);
  },

  withoutNumbers: (data: string): boolean => !/[0-9]/.test(data),

  validateWords(text: string, minNumberOfWords: number, minLettersPerWord: number): boolean {
    const words = text.split(' ');
    return (
      words.length >= minNumberOfWords && words.every((word) => word.length >= minLettersPerWord)
    );
  },

  isValidVehiclePlate: (plate: string): boolean => PLATE.test(plate),

  onlyNumbers: (value: string): boolean => /^[0-9]*$/.test(value),
};
