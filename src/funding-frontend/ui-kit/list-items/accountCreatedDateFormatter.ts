const twoDigits = (figure: number) => String(figure).padStart(2, '0');

/** The day on the device's calendar: "2024-03-05". */
export function accountCreatedDateFormatter(createdTime: string | number | Date) {
  const date = new Date(createdTime);
  if (Number.isNaN(date.getTime())) return '-';
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
}
