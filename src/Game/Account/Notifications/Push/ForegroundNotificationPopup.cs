/*
 * Builds the notification banner and runs its life as one routine at a time: slide in, wait, slide
 * out, report. Show fills the texts and starts Appear, which hands over to Dismiss; a tap on the
 * card or on either button starts Dismiss early. The field routine holds whichever is running, so
 * that Show, Close and HideImmediate can stop it. The slide moves the inner banner, while the root
 * node stays free for its owner to place.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The banner: it slides in at the top, stays a while and slides out.</summary>
public sealed class ForegroundNotificationPopup : Component, IScreenOwner
{
    /// <summary>Above it.</summary>
    public const float Margin = 24;

    /// <summary>How far down it lies at its usual place.</summary>
    public const float Reach = Margin + Height;

    const float Height = 156;

    public float visibleSeconds = 5, animationSeconds = 0.22f, hiddenOffsetY = 180;

    Engine.Box banner = null!;
    FadeGroup canvasGroup = null!;
    Label titleText = null!, bodyText = null!, viewButtonText = null!;
    Routine? routine;
    Action? viewRequested, dismissed;

    public ScreenKind Screen => ScreenKind.Activity;

    /// <summary>From 0, out of sight, to 1, at rest.</summary>
    float Presence
    {
        get => canvasGroup.Alpha;
        // At 0 the banner lies hiddenOffsetY above its place, at 0.5 half of that, 90 units. The
        // 180 equal Reach (24 + 156), just enough to clear the top from the usual place.
        set => (canvasGroup.Alpha, banner.Position) = (value, new(0, (1 - value) * hiddenOffsetY));
    }

    bool TakesInput { set => canvasGroup.Interactable = canvasGroup.TakesHits = value; }

    public static ForegroundNotificationPopup Build(Node parent) => parent
        .Item(nameof(ForegroundNotificationPopup)).With(root =>
        {
            root.Spanning(0.04f, 1, 0.96f, 1).Box.Pivot = Anchor.Top;
            (root.Box.Position, root.Box.SizeDelta) = (new(0, -Margin), new(0, Height));
        })
        .Add<ForegroundNotificationPopup>();

    public void Show(ForegroundNotificationPayload payload, Action view, Action dismissed)
    {
        LegacyOverlayTheme.ApplyTree(Node);
        (viewRequested, this.dismissed) = (view, dismissed);
        (titleText.Text, bodyText.Text) = (payload.Title, payload.Body);
        viewButtonText.Text = payload.ActionLabel.Or("View");
        // A banner that is still up is cut off here, and its own dismissed is not called.
        Stop(routine);
        routine = Run(Appear());
    }

    /// <summary>
    /// Takes the banner away without calling dismissed, so an owner that calls this must settle its
    /// own state.
    /// </summary>
    public void HideImmediate()
    {
        Stop(routine);
        (Presence, TakesInput, banner.Node.Active) = (0, false, false);
    }

    bool IScreenOwner.StyleText(Label text) => true;

    protected override void OnWake()
    {
        canvasGroup = Node.Add<FadeGroup>();
        var card = Node.Filled("Banner");
        banner = card.Box;
        Face(card, radius: 40, View).PrototypeRim = Gold.WithAlpha(0.7f);
        Sign(card.Hung("NotificationIcon", Anchor.Left, new(30, 0), new(62)), Icon.Bell);
        var words = card.Filled("Words", 118, 14, 300, 14).Column(2, Alignment.Left);
        titleText = Line(words.Item("TitleText").FixedHeight(46), 36, Font.Bold, White);
        bodyText = Line(words.Item("BodyText"), 30, Font.Regular, Muted);
        bodyText.Wrap = true;
        var view = card.Hung("ViewButton", Anchor.Right, new(-120, 0), new(166, 84));
        Face(view, radius: 26, View).Gold = true;
        viewButtonText = view.Filled("Label", 10, 6, 10, 6).Say("", 32, Font.Bold, Color.Black);
        viewButtonText.Sense = "button";
        var close = card.Hung("CloseButton", Anchor.Right, new(-22, 0), new(84));
        Face(close, radius: 26, Close);
        Sign(close.Centred("Icon", 40, 40), Icon.Close);
        HideImmediate();
    }

    static ProfileCardSurface Face(Node node, float radius, Action tapped)
    {
        var face = node.Add<ProfileCardSurface>(face => (face.Prototype, face.Radius) = (true, radius));
        node.Tappable().Calling(tapped).ShowsState = false;
        return face;
    }

    static void Sign(Node node, Icon kind) =>
        node.Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, Gold, false));

    static Label Line(Node node, float size, Font font, Color color)
    {
        // The words come out of a message, so markup is off and tags show as plain characters.
        var label = node.Write("", size, font, color, TextAlign.Left);
        (label.Markup, label.Overflow) = (false, TextOverflow.Ellipsis);
        return label;
    }

    void View()
    {
        // Only starts the slide out; dismissed follows at its end, so viewRequested runs while the
        // owner still counts this banner as the current one.
        Close();
        viewRequested?.Invoke();
    }

    void Close()
    {
        Stop(routine);
        routine = Run(Dismiss());
    }

    /// <summary>On its way it crosses the page's buttons, which are still the player's.</summary>
    IEnumerator Appear()
    {
        (TakesInput, banner.Node.Active) = (false, true);
        yield return Slide(0, 1);
        TakesInput = true;
        yield return Wait.RealSeconds(Math.Max(visibleSeconds, 1));
        // From here on the field must hold Dismiss, or a later Close or HideImmediate would stop
        // this finished routine instead.
        routine = Run(Dismiss());
    }

    IEnumerator Dismiss()
    {
        TakesInput = false;
        yield return Slide(Presence, 0);
        // Cleared first, so that HideImmediate does not stop the routine it is called from.
        // dismissed comes last because it may call Show at once, and hiding after that would take
        // away the new banner.
        routine = null;
        HideImmediate();
        dismissed?.Invoke();
    }

    IEnumerator Slide(float from, float to) => UIEase.Tween(
        this, Math.Max(animationSeconds, 0.01f), share => Presence = float.Lerp(from, to, share), Ease.Out);
}
