/*
 * Empties SDL's event queue once a frame and passes on what it finds: pointers, keys and text to
 * Input, focus and quitting to App. Read drives it all; it first brings text input in line with
 * what Input wants, then takes the events, and last decides from the window's flags and the focus
 * whether the window is hidden. Positions leave here in pixels with y up, while SDL counts y down.
 * While the window is hidden, a pause of the application is held.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns the window's messages into input and into the application's state.</summary>
internal sealed unsafe class WindowInput(SDL_Window* window)
{
    /// <summary>
    /// The index is the pointer number that Input sees, and default marks a free place. Places are
    /// emptied but not removed, since removing one would renumber the fingers behind it.
    /// </summary>
    private readonly List<SDL_FingerID> m_fingers = [];
    private bool m_readsText;
    /// <summary>
    /// The pause held while the window is hidden; null while it can be seen.
    /// </summary>
    private IDisposable? m_pause;

    /// <summary>Nobody can see the window, so nothing needs to be drawn.</summary>
    public bool IsHidden => m_pause != null;

    /// <param name="seemsUnseen">Whether the desktop takes no pictures. Who plays in a window surely sees it.</param>
    public void Read(bool seemsUnseen)
    {
        if (m_readsText != Input.WantsText)
            SwitchText();
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Take(happened);
        // The screen doesn't go to sleep while somebody watches a match, and may once he has turned to another program.
        if (App.HasFocus)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
        // Read after the events, so that the flags and the focus below include what has just
        // happened.
        var state = SDL_GetWindowFlags(window);
        seemsUnseen |= (state & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0;
        // Minimised hides at once, but a window that merely seems unseen is hidden only without
        // the focus: one that is covered and still focused goes on drawing.
        SetHidden((state & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0 || seemsUnseen && !App.HasFocus);
    }

    private void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: App.Quit(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: App.SetFocus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // The release may happen over another window, which doesn't tell.
                Input.CancelPointers();
                // Their pointers were just cancelled, so the numbering begins again at 0.
                m_fingers.Clear();
                App.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: Sound.OnDeviceAdded(); break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.FeedPointerMove(ToPixels(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.FeedPointerDown(ToPixels(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.FeedPointerUp(ToPixels(happened.button.x, happened.button.y));
                break;
            // Only the other buttons get here, because the guarded cases above have taken the left
            // one.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: TakeButton(InputKind.ButtonDown, happened.button); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: TakeButton(InputKind.ButtonUp, happened.button); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Input.FeedWheel(happened.wheel.y, happened.wheel.x); break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: TakeFinger(InputKind.PointerDown, happened.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: TakeFinger(InputKind.PointerMoved, happened.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: TakeFinger(InputKind.PointerUp, happened.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: TakeFinger(InputKind.PointerCancelled, happened.tfinger); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: TakeKey(InputKind.KeyDown, happened.key); break;
            case SDL_EventType.SDL_EVENT_KEY_UP: TakeKey(InputKind.KeyUp, happened.key); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.FeedText(happened.text.GetText() ?? ""); break;
        }
    }

    /// <summary>
    /// Called on each Read, so repeating the same state must change nothing: a pause already held
    /// is kept, and without one there is nothing to dispose.
    /// </summary>
    private void SetHidden(bool hidden)
    {
        if (hidden)
        {
            m_pause ??= App.Pause();
            return;
        }
        m_pause?.Dispose();
        m_pause = null;
    }

    private void TakeButton(InputKind kind, in SDL_MouseButtonEvent pressed)
    {
        // Right is 1, and whatever else arrives, the middle one included, is 2.
        var button = pressed.Button == SDLButton.SDL_BUTTON_RIGHT ? 1 : 2;
        Input.Feed(new InputEvent(kind, ToPixels(pressed.x, pressed.y), Button: button));
    }

    /// <summary>
    /// Gives each finger a number that it keeps until it is lifted or cancelled. Fingers A and B
    /// get 0 and 1; when A lifts, place 0 falls free, and a third finger C takes it while B stays
    /// 1.
    /// </summary>
    private void TakeFinger(InputKind kind, in SDL_TouchFingerEvent finger)
    {
        var id = finger.fingerID;
        var pointer = m_fingers.IndexOf(id);
        if (pointer < 0)
        {
            // The lowest free number, so that the first finger is always pointer 0.
            pointer = m_fingers.IndexOf(default);
            if (pointer < 0)
            {
                pointer = m_fingers.Count;
                m_fingers.Add(default);
            }
            m_fingers[pointer] = id;
        }
        // SDL gives fingers as fractions of the window from the top left, so no pixel density is
        // needed here: (0.25, 0.25) on 1920 x 1080 becomes (480, 810).
        var position = new Vector2(finger.x, 1 - finger.y) * Screen.Size;
        Input.Feed(new InputEvent(kind, position, pointer, IsFinger: true));
        if (kind is InputKind.PointerUp or InputKind.PointerCancelled)
            m_fingers[pointer] = default;
    }

    private static void TakeKey(InputKind kind, in SDL_KeyboardEvent pressed)
    {
        var key = ToKey(pressed.key);
        // Keys that ToKey doesn't know end here and never reach Input.
        if (key != Key.None)
            Input.Feed(new InputEvent(kind, Key: key));
    }

    /// <summary>The window counts points from the top left, and on a dense display several pixels make a point.</summary>
    private Vector2 ToPixels(float x, float y)
    {
        // With a density of 2 and a screen 1600 pixels high, the point (100, 50) becomes (200,
        // 1500).
        var density = SDL_GetWindowPixelDensity(window);
        return new Vector2(x * density, Screen.Size.Y - y * density);
    }

    private void SwitchText()
    {
        // Remembers the wish, so that SDL is told only when it changes and not in every frame.
        m_readsText = Input.WantsText;
        if (m_readsText)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    /// <summary>
    /// The three ranges count on Key listing its letters, digits and function keys in the same
    /// unbroken order as SDL: SDLK_C lies 2 after SDLK_A and becomes Key.A + 2. Left and right
    /// modifiers become one key, and the GUI keys count as Control.
    /// </summary>
    private static Key ToKey(SDL_Keycode code) => code switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(code - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.Digit0 + (int)(code - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        _ => Key.None,
    };
}
