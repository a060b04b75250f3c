using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// What pointers and keys do, told by the window and asked by the app. <see cref="InputRouter"/> spreads it.
/// </summary>
public sealed class Input
{
    readonly List<RawInput> heard = [];
    readonly List<Touch> touches = [];
    readonly HashSet<Key> down = [], wentDown = [];
    internal readonly List<InputRouter> Routers = [];
    double deafUntil;

    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Where the pointer, or the last finger, was heard of last.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>
    /// Where letters that are typed now will stand, for the machine's own aids; nothing while none are wanted.
    /// </summary>
    public Rect? TextArea { get; internal set; }

    /// <summary>A control was tapped, and has answered.</summary>
    public event Action<Control>? Tapped;

    /// <summary>In this frame. For the phone's Back ask <see cref="App.Back"/>.</summary>
    public bool WentDown(Key key) => wentDown.Contains(key);

    /// <summary>
    /// The window, or a test's hand, tells what happened; it takes effect when the next frame begins.
    /// </summary>
    public void Hear(in RawInput input)
    {
        var isNews = input.Kind != RawInputKind.Move || heard.Count == 0
            || heard[^1].Kind != RawInputKind.Move || heard[^1].Pointer != input.Pointer;
        if (isNews) heard.Add(input);
        else heard[^1] = input;
    }

    /// <summary>
    /// Hears no press for so many seconds: a finger on its way to what was there must not press what took its place.
    /// </summary>
    public void SitOut(double seconds) => deafUntil = App.Clock.RealTime + seconds;

    internal void TellTapped(Control control) => Tapped?.Invoke(control);

    /// <summary>False when the player has done nothing.</summary>
    internal bool Deliver()
    {
        // Whoever has closed may have taken the last one along.
        if (Routers.Count == 0) new Node(nameof(InputRouter)).Add<InputRouter>();
        var isAny = heard.Count > 0;
        wentDown.Clear();
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { IsNew = false };
        for (var i = 0; i < heard.Count; i++)
        {
            var input = heard[i];
            if (input.Kind == RawInputKind.Press && App.Clock.RealTime < deafUntil) continue;
            Note(input);
            InputRouter.Current?.Take(input);
        }
        heard.Clear();
        InputRouter.Current?.LookAgain();
        return isAny;
    }

    void Note(in RawInput input)
    {
        switch (input.Kind)
        {
            case RawInputKind.Move or RawInputKind.Press or RawInputKind.Release or RawInputKind.Wheel:
                Position = input.Point;
                NoteTouch(input);
                break;
            case RawInputKind.Leave:
                Lift(input.Pointer);
                break;
            case RawInputKind.KeyDown when down.Add(input.Key):
                wentDown.Add(input.Key);
                if (input.Key == Key.Escape && InputRouter.Current?.EndTyping() is not true) App.Back.Press();
                break;
            case RawInputKind.KeyUp:
                down.Remove(input.Key);
                break;
        }
    }

    void NoteTouch(in RawInput input)
    {
        if (input.Button != PointerButton.Primary) return;
        if (input.Kind == RawInputKind.Release) Lift(input.Pointer);
        else if (input.Kind == RawInputKind.Press) touches.Add(new Touch(input.Pointer, input.Point) { IsNew = true });
        else
            for (var i = 0; i < touches.Count; i++)
                if (touches[i].Pointer == input.Pointer) touches[i] = touches[i] with { Position = input.Point };
    }

    void Lift(int pointer)
    {
        for (var i = touches.Count - 1; i >= 0; i--)
            if (touches[i].Pointer == pointer) touches.RemoveAt(i);
    }
}
