export const REMOTE_CONFIG_KEY = {
  phone_number_regex_validate: 'phone_number_regex_validate',
  minimun_supported_version: 'minimun_supported_version',
  maintaining_status: 'maintaining_status',
} as const;
