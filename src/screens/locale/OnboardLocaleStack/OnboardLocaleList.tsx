import type { Locale } from '@/models/Locale';

import { LocaleList, LocaleRow } from '../parts/LocaleList';
import { useLocaleSearch } from '../parts/useLocaleSearch';

interface OnboardLocaleListProps {
  visible: boolean;
  keyword?: string;
  /** Without a keyword, results are sorted by distance from here. */
  location?: { lat: number; lng: number };
  onSelect: (locale: Locale) => void;
}

/** The district list. Districts without a radius are disabled, and nothing is fetched while it is hidden. */
export function OnboardLocaleList({ visible, keyword, location, onSelect }: OnboardLocaleListProps) {
  const search = useLocaleSearch({ keyword, location: keyword ? undefined : location, isPaused: !visible });

  return (
    <LocaleList
      emptyTitle="Không tìm thấy quận/huyện bạn tìm"
      heading="Hãy chọn quận/huyện hoạt động"
      renderRow={locale => <LocaleRow disabled={!locale.radius} locale={locale} onSelect={onSelect} />}
      search={search}
    />
  );
}
