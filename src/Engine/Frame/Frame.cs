namespace LudoMivel.Engine;

/// <summary>Runs one frame after the other.</summary>
public sealed class Frame
{
    readonly UpdateList updates = new(c => c.OnUpdate(), nameof(Component.OnUpdate));
    readonly UpdateList lateUpdates = new(c => c.OnLateUpdate(), nameof(Component.OnLateUpdate));
    readonly UpdateList sizes = new(TellSize, nameof(Component.OnResized));
    readonly PriorityQueue<Component, long> unstarted = new();
    readonly List<Component> hearers = [];
    bool needsAllDrawn = true, windowHasFocus = true, isCovered;
    internal readonly List<Routine> Routines = [];
    internal readonly HashSet<FadeGroup> IgnoringGroups = [];

    /// <summary>Layout has settled; handlers may still change layout, texts and colours.</summary>
    public event Action? BeforeDraw;

    /// <summary>Layout has settled again; the last word before drawing.</summary>
    public event Action? LastBeforeDraw;

    /// <summary>How many frames have come to be looked at.</summary>
    internal int Pictures { get; private set; }

    /// <summary>Something on the screen differs from what was last drawn.</summary>
    public bool NeedsDrawing { get; internal set; } = true;

    /// <summary>The whole screen must be drawn: the window lost what it showed, or a texture is gone.</summary>
    public void Redraw() => needsAllDrawn = NeedsDrawing = true;

    /// <summary>
    /// Claims the drawing of this frame. False when the whole screen is to be drawn, not only what changed.
    /// </summary>
    public bool BeginDrawing()
    {
        var changesOnly = !needsAllDrawn;
        needsAllDrawn = NeedsDrawing = false;
        return changesOnly;
    }

    /// <summary>Everything of a frame up to drawing.</summary>
    public void Update()
    {
        App.Clock.NextFrame();
        App.MainThread.Run();
        App.Http.Deliver();
        App.Sound.Frame(App.Clock.UnscaledStep);
        App.Wording.Frame(App.Clock.UnscaledStep);
        // What a tap has opened shows in this frame, not in the next.
        if (App.Input.Deliver()) App.Scenes.Advance(background: false);
        StartNew();
        updates.Go();
        ResumeRoutines(endOfFrame: false);
        StartNew();
        lateUpdates.Go();
        Settle();
        Raise(BeforeDraw);
        Settle();
        Raise(LastBeforeDraw);
        Pictures++;
    }

    /// <summary>What follows the drawing.</summary>
    public void End()
    {
        ResumeRoutines(endOfFrame: true);
        Life.DestroyMarked();
        App.Scenes.Advance();
    }

    /// <summary>One whole frame that nobody looks at.</summary>
    public void Step()
    {
        Update();
        End();
    }

    /// <summary>The window has the focus, and nothing covers the app.</summary>
    public bool HasFocus => windowHasFocus && !isCovered;

    public void TellFocus(bool focused)
    {
        windowHasFocus = focused;
        if (!isCovered) Tell(c => c.OnAppFocus(focused), nameof(Component.OnAppFocus));
    }

    /// <summary>
    /// Something stands before the whole app that on a phone is a screen of the system. The app has no focus for so
    /// long, whatever its window has.
    /// </summary>
    public void TellCovered(bool covered)
    {
        if (isCovered == covered) return;
        isCovered = covered;
        Tell(c => c.OnAppFocus(!covered), nameof(Component.OnAppFocus));
    }

    public void TellPause(bool paused)
    {
        App.Sound.Paused = paused;
        Tell(c => c.OnAppPause(paused), nameof(Component.OnAppPause));
    }

    /// <summary>The app wants to end; the window closes after this frame.</summary>
    public bool WantsToQuit { get; set; }

    public void TellQuit() => Tell(c => c.OnAppQuit(), nameof(Component.OnAppQuit));

    internal void Track(Component component, bool live)
    {
        var kind = component.Kind;
        if (!live)
        {
            if (kind.Updates) updates.Remove(component);
            if (kind.LateUpdates) lateUpdates.Remove(component);
            if (kind.HearsSize) sizes.Remove(component);
            if (kind.HearsApp) hearers.Remove(component);
            return;
        }
        if (!component.Started && kind.Starts) unstarted.Enqueue(component, component.SortKey);
        if (kind.Updates) updates.Add(component);
        if (kind.LateUpdates) lateUpdates.Add(component);
        if (kind.HearsSize) sizes.Add(component);
        if (kind.HearsApp) hearers.Add(component);
    }

    void StartNew()
    {
        while (unstarted.TryDequeue(out var next, out _))
        {
            if (next.Started || !next.Live) continue;
            next.Started = true;
            Life.Guard(next, nameof(next.OnStart), static it => it.OnStart());
        }
    }

    void ResumeRoutines(bool endOfFrame)
    {
        var count = Routines.Count;
        for (var i = 0; i < count; i++) Routines[i].Resume(endOfFrame);
        Routines.RemoveAll(static routine => routine.Done);
    }

    void Settle()
    {
        Layout.Settle();
        sizes.Go();
        Layout.Settle();
    }

    static void TellSize(Component component)
    {
        var size = component.Box.Size;
        if (size == component.HeardSize) return;
        component.HeardSize = size;
        component.OnResized();
    }

    void Tell(Action<Component> notice, string callback)
    {
        foreach (var component in hearers.ToArray()) Life.Guard(component, callback, notice);
    }

    static void Raise(Action? handlers)
    {
        if (handlers is null) return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Error($"[Frame] A handler before drawing failed: {error}");
            }
        }
    }
}
