/** Milliseconds within which a second tap still means what the first one met. */
const HURRY = 300

/**
 * A question of the phone's own, over whatever the application shows. Answers the choice, the last one by default.
 *
 * @param wait seconds until the first choice can be taken
 */
export function ask(title: string, text: string, choices: readonly string[], wait = 0): Promise<string> {
  return new Promise((resolve) => {
    const dialog = document.createElement('dialog')
    dialog.className = 'phone'
    const style = document.createElement('style')
    style.textContent = `
      dialog.phone { width: min(320px, 86vw); padding: 0; border: 0; border-radius: 16px; overflow: hidden; text-align: center;
        font: 16px system-ui, sans-serif; color: #111; background: #f4f4f6; box-shadow: 0 20px 60px #000a }
      dialog.phone::backdrop { background: #0008 }
      dialog.phone h2 { margin: 20px 16px 4px; font-size: 17px }
      dialog.phone p { margin: 0 20px 18px; font-size: 14px; color: #444 }
      dialog.phone button { display: block; width: 100%; padding: 13px; border: 0; border-top: 1px solid #ccc;
        font: inherit; color: #0a66ff; background: none; cursor: pointer }
      dialog.phone button:active { background: #ddd }
      dialog.phone button:disabled { color: #999; background: none; cursor: default }`
    const heading = document.createElement('h2')
    heading.textContent = title
    const body = document.createElement('p')
    body.textContent = text
    dialog.append(style, heading, body)
    // The tap that brought the dialog clicks what is there by then, and so does whoever taps once more in a hurry.
    let last = performance.now()
    let meant = false
    dialog.onpointerdown = () => {
      const now = performance.now()
      meant = now - last > HURRY
      last = now
    }
    const end = (choice: string) => {
      dialog.remove()
      resolve(choice)
    }
    for (const choice of choices) {
      const button = document.createElement('button')
      button.textContent = choice
      button.onclick = ({ detail }) => {
        // Keys click without a pointer.
        if (meant || !detail) end(choice)
      }
      dialog.append(button)
      if (!wait || choice !== choices[0]) continue
      button.disabled = true
      setTimeout(() => {
        button.disabled = false
      }, wait * 1000)
    }
    dialog.onclose = () => end(choices.at(-1)!)
    document.body.append(dialog)
    dialog.showModal()
  })
}
