import type { Locale } from '@/models/Locale';

import { LocaleList, LocaleRow } from '../parts/LocaleList';
import { useLocaleSearch } from '../parts/useLocaleSearch';

interface OnboardLocaleListProps {
  visible: boolean;
  keyword?: string;
  /** Without a keyword the nearest to it come first. */
  location?: { lat: number; lng: number };
  onSelect: (locale: Locale) => void;
}

/** The districts to choose from, those without a radius excepted; it asks for none while it is hidden. */
export function OnboardLocaleList({ visible, keyword, location, onSelect }: OnboardLocaleListProps) {
  const search = useLocaleSearch({ keyword, location: keyword ? undefined : location, isResting: !visible });

  return (
    <LocaleList
      emptyTitle="Không tìm thấy quận/huyện bạn tìm"
      heading="Hãy chọn quận/huyện hoạt động"
      renderRow={locale => <LocaleRow disabled={!locale.radius} locale={locale} onSelect={onSelect} />}
      search={search}
    />
  );
}
