namespace LudoMivel.Game;

/// <summary>The system's short notice on a machine that has none: above everything, the page view too.</summary>
public sealed class PageToast : Component
{
    const float Seconds = 2, FadeSeconds = 0.2f, Widest = 820;

    /// <summary>On the board the turn's line stands just above, and the bar just below.</summary>
    const float Height = 150, HeightOnBoard = 110;

    /// <summary>With one line of words, and a little air.</summary>
    const float Tallness = 104;

    Engine.Box pill = null!;
    Label words = null!;
    FadeGroup fade = null!;
    double beginsAt, endsAt;

    public static void Show(string text)
    {
        var toast = Resident.Ensure<PageToast>(nameof(PageToast));
        toast.Node.Active = false;
        toast.words.Text = text;
        toast.words.Node.Wide(Math.Min(toast.words.PreferredWidth + 2, Widest));
        toast.pill.Position = new(0, GameplayScene.IsActive ? toast.HeightBelowTurn() : Height);
        toast.beginsAt = App.Clock.RealTime + (WaitingWords.Match(text) ? LateCover.Unnoticed : 0);
        toast.endsAt = toast.beginsAt + Seconds;
        toast.Node.Active = true;
    }

    /// <summary>What it says is over with the screen that it lies on.</summary>
    public static void Hide() => Find.First<PageToast>()?.Node.Active = false;

    /// <summary>What it said was opening is there.</summary>
    public static void EndWait()
    {
        if (Find.First<PageToast>() is { } toast && WaitingWords.Match(toast.words.Text)) toast.Node.Active = false;
    }

    protected override void OnWake()
    {
        var pill = Node.Layered(CanvasOrders.SystemToast).Hung("Pill", Anchor.Bottom, new(0, Height), default);
        this.pill = pill.Box;
        pill.Row().Padded(44, 26, 44, 26).Fitted().Surface(PageLook.Card with { Radius = 46 });
        pill.Get<FitContent>()!.Width = Fit.Preferred;
        words = pill.Item("Words").PageProse("", 35, Font.Medium, Color.White, TextAlign.Center);
        fade = pill.Add<FadeGroup>(group => group.TakesHits = false);
    }

    /// <summary>Without room between them it covers the bar, whose clock also stands on top.</summary>
    float HeightBelowTurn()
    {
        if (Find.First<GameplayReferenceView>()?.Status is not { } turn) return HeightOnBoard;
        var room = turn.Node.Box.BoundsIn(Node.Box).Y - Node.Box.Rect.Min.Y;
        return Math.Clamp(room - Tallness, 0, HeightOnBoard);
    }

    protected override void OnUpdate()
    {
        var left = (float)(endsAt - App.Clock.RealTime);
        fade.Alpha = App.Clock.RealTime < beginsAt ? 0 : Math.Clamp(left / FadeSeconds, 0, 1);
        if (left <= 0) Node.Active = false;
    }
}
