import type { NamedOption } from './AppendInfo';

/** The default item conditions, used until the backend's list has loaded. */
export const BUILT_IN_CONDITIONS: (NamedOption & { desc: string })[] = [
  { id: 1, name: 'Mới', desc: 'Chưa dùng bao giờ, vẫn còn nguyên tem bao bì và hộp.' },
  { id: 2, name: 'Như mới', desc: 'Đã bóc tem hoặc ít sử dụng. Nhìn mới tinh ít trầy xước.' },
  { id: 3, name: 'Còn tốt', desc: 'Dùng được một khoảng thời gian. Còn sử dụng tốt, không vấn đề gì.' },
  { id: 4, name: 'Cũ', desc: 'Dùng đã khá lâu, vẫn hoạt động. Cần sửa chữa ít.' },
  { id: 5, name: 'Rất cũ', desc: 'Đã dùng rất lâu, gần như không còn hoạt động được.' },
];
