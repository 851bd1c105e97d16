/*
 * Checks that a drawn message takes its day and time from sendon, converted to local time, and not
 * from the texts stored with it.
 */
import {Common} from '@/core/common/Common';
import {draw} from '@/ui/testing/draw';
import {type TalkMessage} from '../messageStore';
import {ChatMessage} from './ChatMessage';

it('shows the time of where it is read, wherever the message was received', () => {
  const sendon = '2027-01-02 10:00:00';
  // Day and time both differ from sendon, so a cell that showed these stored texts would fail the
  // checks.
  const received = {senddate: '31 Dec, 2026', sendtime: '11:59 pm'};
  const message = {chatid: 1, senderid: 5, chattype: 'text', message: 'Ahoy', sendon, ...received} as TalkMessage;
  const page = draw(<ChatMessage message={message} isFirstOfDay onQuote={jest.fn()} onAction={jest.fn()} />);
  expect(page.textContent).toContain(Common.toLocalDateTime(sendon, 'DD MMM, YYYY'));
  expect(page.textContent).toContain(Common.toLocalDateTime(sendon, 'hh:mm a'));
  expect(page.textContent).not.toContain(received.sendtime);
});
