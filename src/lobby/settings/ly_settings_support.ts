import {
  Button,
  call,
  EditBox,
  Label,
  NO_PICTURE,
  Node,
  Shape,
  Stretched,
  scaleTo,
  sequence,
  type TextStyle,
} from '../../engine'
import { COMMAND, LobbyStatus } from '../../model/g_variable'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { SmallPage } from '../../ui/small_page'
import { SMALL } from '../../ui/style'
import { TextButton } from '../../ui/text_button'

const INK: TextStyle = { size: 26, color: 0x1d0a3a }
const CAPTION: TextStyle = { font: 'Lilita', size: 26, color: 0xffe9a8, outline: 2, outlineColor: 0x2a0a52 }
/** Where fields begin, and how wide they are. */
const FIELD = { x: 190, width: 720 }
const ITEM = 30
/** Seconds in which the list of issues unfolds. */
const UNFOLD = 0.2

const QUESTION =
  'What do you want to tell us? Please provide the details \nof the issue, along with the TIME and the DATE the \nissue had occurred on.'

/** A message to those who run the street. */
export class SettingsSupportLayer extends Page {
  private readonly emailbox: EditBox
  private readonly contentbox: EditBox
  private readonly issue: Label
  private readonly list: Node
  private readonly items: Node
  private readonly bar: Shape
  private readonly trouble: Label
  private readonly send: Button
  /** The chosen issue, counted from 1. */
  private type = 1

  constructor(opening: Opening) {
    super(opening, 'Support')
    const { app, panel } = this
    const { art } = app
    panel
      .add(new Label(`Ver. ${app.platform.appVersion}`, SMALL), 1)
      .setAnchor(0, 0.5)
      .place(panel.width - 190, panel.height - 44)

    this.emailbox = this.addField('E-mail', 450, 58, {})
    const issue = this.addFrame('Issue', 382, 58)
    this.issue = issue.add(new Label('', INK), 1).setAnchor(0, 0.5).place(20, 30)
    const pull = { normal: opening.res.picture('s_btn_pull_up'), pressed: opening.res.picture('s_btn_pull_down') }
    issue.add(new Button(pull, () => this.showList(!this.list.visible)), 2).place(FIELD.width - 30, 30)
    this.contentbox = this.addField('Message', 236, 212, { lines: true, maxLength: 500, placeholder: QUESTION })

    const look = { normal: art.picture('page_btn_up'), pressed: art.picture('page_btn_down') }
    this.send = panel.add(new TextButton(look, 'SEND', () => void this.submit()), 1).place(panel.width / 2, 74)
    this.trouble = panel.add(new Label('', { ...SMALL, size: 20, color: 0xffb0b0, wrap: 270 }), 1).place(770, 76)

    const issues = app.model.feedbacktype
    this.list = panel.add(new Node(), 5).place(FIELD.x, 352)
    this.list.visible = false
    const height = issues.length * ITEM + 28
    this.list.add(new Stretched(opening.res.picture('s_frame_typing'), 24, FIELD.width, height)).setAnchor(0, 1)
    this.items = this.list.add(new Node(), 1)
    this.bar = this.items.add(new Shape())
    issues.forEach(({ comment }, i) => {
      const choose = () => {
        this.choose(i)
        this.showList(false)
      }
      const item = this.items.add(new Button({ normal: NO_PICTURE }, choose), 1)
      item
        .setSize(FIELD.width, ITEM)
        .setAnchor(0, 1)
        .place(0, -10 - i * ITEM)
      item
        .add(new Label(comment, INK))
        .setAnchor(0, 0.5)
        .place(20, ITEM / 2)
    })
    this.choose(0)
  }

  private choose(i: number): void {
    const issues = this.app.model.feedbacktype
    const comment = issues[i]?.comment ?? ''
    this.type = i + 1
    this.issue.text = comment
    const first = issues.findIndex((one) => one.comment === comment)
    this.bar.clear().rect(10, -10 - (first + 1) * ITEM, FIELD.width - 20, ITEM, 0xffce5a, 1, 14)
  }

  private showList(open: boolean): void {
    const { list, items } = this
    list.stopActions()
    list.visible = open
    items.visible = false
    const unfolded = () => {
      items.visible = true
    }
    if (open) list.setScale(1, 0).run(sequence(scaleTo(UNFOLD, 1), call(unfolded)))
    this.emailbox.enabled = this.contentbox.visible = !open
  }

  private async submit(): Promise<void> {
    const { app, emailbox, contentbox, type } = this
    if (!emailbox.text || !contentbox.text) return
    this.send.enabled = false
    this.trouble.text = ''
    const message = { email: emailbox.text, content: contentbox.text, type_id: type }
    const { status } = await app.model.ask(COMMAND.Feedback, message)
    if (this.closed) return
    this.send.enabled = true
    if (status === LobbyStatus.RequestFail) this.trouble.text = 'Is the address right?'
    else if (status !== LobbyStatus.Success) app.model.explain(status)
    if (status !== LobbyStatus.Success) return
    const text = 'Your message is with us. We will write back as soon as we can.'
    const thanks: SmallPage = new SmallPage(app, 'Thank you!', text, [{ word: 'CLOSE', onPress: () => thanks.close() }])
    thanks.onClosed = () => this.vanish()
    this.cover(() => thanks)
  }

  /** A frame with its caption; answers the frame, whose lower-left corner is where its contents begin. */
  private addFrame(caption: string, y: number, height: number): Node {
    const { panel, opening } = this
    panel
      .add(new Label(caption, CAPTION))
      .setAnchor(1, 0.5)
      .place(FIELD.x - 16, y + height / 2 - 29)
    const frame = panel.add(new Node()).place(FIELD.x, y - height / 2)
    frame.add(new Stretched(opening.res.picture('s_frame_typing'), 24, FIELD.width, height)).setAnchor(0)
    return frame
  }

  private addField(caption: string, y: number, height: number, options: ConstructorParameters<typeof EditBox>[2]) {
    const box = new EditBox(FIELD.width - 24, height - 8, { ...options, size: 26, color: '#1d0a3a' })
    return this.addFrame(caption, y, height)
      .add(box, 1)
      .place(FIELD.width / 2, height / 2 + 2)
  }
}

export const page: PageModule = {
  res: Object.fromEntries(
    ['s_frame_typing', 's_btn_pull_up', 's_btn_pull_down'].map((key) => [key, `settings/${key}.webp`]),
  ),
  make: (opening) => new SettingsSupportLayer(opening),
}
