const THOUSAND_EXPONENT = 3;
const MILLION_EXPONENT = 6;
const BILLION_EXPONENT = 9;

/**
 * Divides by 10^`power`, rounds to `decimals` and reports whether the result is exact. Rounds in integer steps to avoid
 * floating-point errors (1.005 * 100 is less than 100.5).
 */
function shorten(value: number, power: number, decimals: number) {
  const step = 10 ** (power - decimals);
  const steps = Math.round(value / step);
  return { figure: steps / 10 ** decimals, isExact: steps * step === value };
}

function shortPrice(price: number, power: number, decimals: number, unit: string) {
  const { figure, isExact } = shorten(price, power, decimals);
  return `${isExact ? '' : '~'}${figure}${unit}`;
}

/** The price on a card: 0K, ~16K, 2.5Tr, ~1.23Tỷ. */
export function pricingToK(price: number) {
  if (price <= 0) {
    return '0K';
  }
  if (price < 500) {
    return '~0K';
  }
  if (price <= 999) {
    return '~1K';
  }
  if (price < 999_999) {
    return shortPrice(price, THOUSAND_EXPONENT, 0, 'K');
  }
  if (price < 999_999_999) {
    return shortPrice(price, MILLION_EXPONENT, 1, 'Tr');
  }
  return shortPrice(price, BILLION_EXPONENT, 2, 'Tỷ');
}

/** Abbreviates a count or price, rolling over to the next unit (1Tr, not 1000K). Values up to 999 are unchanged. */
export function numberToK(value: number, decimals?: number | null, prefix: string | null = '~') {
  if (value <= 999) {
    return value;
  }
  const short = (power: number, unit: string, nextUnit?: string) => {
    const { figure, isExact } = shorten(value, power, decimals ?? 1);
    if (nextUnit && figure === 1000) {
      return `${prefix ?? ''}1${nextUnit}`;
    }
    return `${isExact ? '' : (prefix ?? '')}${figure}${unit}`;
  };
  if (value <= 999_999) {
    return short(THOUSAND_EXPONENT, 'K', 'Tr');
  }
  return value <= 999_999_999 ? short(MILLION_EXPONENT, 'Tr', 'Tỷ') : short(BILLION_EXPONENT, 'Tỷ');
}

/** 50K, 2M, 1G; below 1,000 the number itself. */
export function formatNumberToKM(value: number) {
  if (value >= 1e9) {
    return `${Math.round(value / 1e9)}G`;
  }
  if (value >= 1e6) {
    return `${Math.round(value / 1e6)}M`;
  }
  return value >= 1e3 ? `${Math.round(value / 1e3)}K` : value;
}

/** The rounded amount without separators; "0" for a non-numeric string. */
export const formatMoneyNoVND = (amount: number | string) =>
  String(Math.round(typeof amount === 'string' ? parseInt(amount, 10) : amount) || 0);

export const formatMoneyNoVNDHaveSpace = (amount: number | string) =>
  formatMoneyNoVND(amount).replace(/\B(?=(\d{3})+$)/g, ',');

export const formatMoneyVND = (amount: number | string) => `${formatMoneyNoVNDHaveSpace(amount)}đ`;

/** The headline price of an item, with a space before the currency sign. */
export const formatFullPrice = (amount?: number | null) => `${formatMoneyNoVNDHaveSpace(amount ?? 0)} đ`;

export const ceilDistance = (km?: number | null) => Math.ceil(km || 0) || 0;

export const distanceFormat = (km?: number | null) =>
  typeof km === 'number' && km <= 1 ? '1km' : `< ${ceilDistance(km)}km`;

/** Groups the digits for readability. */
export function formatNumberPhone(phone?: string | number | null) {
  if (!phone) {
    return phone;
  }
  const text = String(phone);
  return text.startsWith('+84')
    ? text.replace(/(\d{2})(\d{3})(\d{3})(\d{3})/, '$1 $2 $3 $4')
    : text.replace(/(\d{4})(\d{3})(\d{3})/, '$1 $2 $3');
}

/** Spreadsheet column letters: A to Z, then AA, AB. Undefined below 1. */
export function numToSSColumn(index: number) {
  let letters = '';
  for (let rest = index; rest > 0;) {
    const letter = (rest - 1) % 26;
    letters = String.fromCharCode(65 + letter) + letters;
    rest = Math.trunc((rest - letter) / 26);
  }
  return letters || undefined;
}

const ACCENTED_LETTERS = [
  ['a', 'àáảãạăằắẳẵặâầấẩẫậ'],
  ['e', 'èéẻẽẹêềếểễệ'],
  ['i', 'ìíỉĩị'],
  ['o', 'òóỏõọôồốổỗộơờớởỡợ'],
  ['u', 'ùúủũụưừứửữự'],
  ['y', 'ỳýỷỹỵ'],
  ['d', 'đ'],
] as const;

/** The text without Vietnamese diacritics. */
export const replaceTiengVietCoDau = <T>(text: T) =>
  typeof text !== 'string'
    ? text
    : ACCENTED_LETTERS.reduce<string>(
        (plain, [letter, accented]) =>
          plain
            .replace(new RegExp(`[${accented}]`, 'g'), letter)
            .replace(new RegExp(`[${accented.toUpperCase()}]`, 'g'), letter.toUpperCase()),
        text,
      );
