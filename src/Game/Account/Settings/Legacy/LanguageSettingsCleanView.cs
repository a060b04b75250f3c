/*
 * Covers an older language page with a canvas of its own while leaving the page's logic in charge.
 * Scan looks for a panel with all three needed buttons; OnLateUpdate then fades that page out and
 * shows the canvas, or calls Release when the page no longer qualifies. A tap on the canvas raises
 * Clicked on the page's matching button. Release hides the canvas and gives the page its earlier
 * fade values back, so each way of ending the cover has to pass through it.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Covers a language page that has no design of its own with a clean one, whose buttons press the page's.
/// <see cref="SettingsPrototypeLayout"/> replaced it; shown in "Legacy.Settings.CleanLanguage".
/// </summary>
public sealed class LanguageSettingsCleanView : Component
{
    const string Prefix = "SettingsV3Language";
    const float ScanSeconds = 0.5f;

    static readonly Color White = Color.Hex("#F6F9FF"), Gold = Color.Hex("#FFD870"), Muted = Color.Hex("#B5CBE0");

    Node? page, screen;
    Box safe = null!;
    Button? originalBack, originalEnglish, originalFrench;
    (LanguageCleanSurface Surface, PlainLabel Check) english, french;
    /// <summary>
    /// Set only while the page is covered. The field after it holds the page's earlier fade values,
    /// or null when the page had no fade group, which tells Release to remove the added one.
    /// </summary>
    FadeGroup? hidden;
    (float Alpha, bool Interactable, bool TakesHits)? before;
    double nextScan;

    public static void Bootstrap() => Resident.Ensure<LanguageSettingsCleanView>(nameof(LanguageSettingsCleanView));

    protected override void OnLateUpdate()
    {
        // Searches only while no live page is known, and at most once per ScanSeconds.
        if (page == null && App.Clock.UnscaledTime >= nextScan) Scan();
        // Being shown counts only before the cover starts. Once the page is faded out by this
        // code, the test on hidden keeps that from ending the cover a frame later.
        if (page == null || !page.IsActive || originalBack == null || originalEnglish == null || originalFrench == null
            || SettingsPrototypeLayout.For(page) is not null || !page.IsShown && hidden == null)
        {
            Release();
            return;
        }
        // The canvas is built once and reused for later pages; OrNull lets a destroyed one be
        // built again.
        screen = screen.OrNull() ?? Build();
        if (hidden == null)
        {
            // Must be read before GetOrAdd, or a group added here would be taken for the page's
            // own and left behind.
            before = page.Get<FadeGroup>() is { } own ? (own.Alpha, own.Interactable, own.TakesHits) : null;
            hidden = page.GetOrAdd<FadeGroup>();
        }
        hidden.SetShown(false);
        screen.Active = true;
        // Stays above the page's root canvas: order 20 gives 120, and no canvas gives 100.
        screen.Get<Canvas>()!.Order = (page.GetAbove<Canvas>()?.Root.Order ?? 0) + 100;
        ActivityPrototypeLayout.Safe(safe);
        // The ticks follow the language in force and not the tap, so a press that changes nothing
        // leaves them as they were.
        Mark(english, !SettingsWords.IsFrench);
        Mark(french, SettingsWords.IsFrench);
    }

    protected override void OnDisable() => Release();

    /// <summary>
    /// The canvas is kept across scene loads, so it would outlive this component if it weren't
    /// destroyed here.
    /// </summary>
    protected override void OnDestroy() => screen.OrNull()?.Destroy();

    static void Mark((LanguageCleanSurface Surface, PlainLabel Check) choice, bool chosen) =>
        (choice.Surface.Selected, choice.Check.Text) = (chosen, chosen ? "✓" : "");

    /// <summary>
    /// Turns a corner and a size, as fractions of the parent, into two corners: the back button's
    /// 0.055 and 0.12 span 0.055 to 0.175.
    /// </summary>
    static Node Place(Node parent, string name, float x, float y, float width, float height) =>
        parent.Between(name, x, y, x + width, y + height);

    static Node Surface(Node node) => node.Add<LanguageCleanSurface>(surface => surface.TakesHits = false).Node;

    /// <summary>
    /// Text may shrink by 10 but not below 20: size 57 can go down to 47, and 25 only to 20.
    /// </summary>
    static PlainLabel Write(Node node, string text, int size, Color color, TextAlign align = TextAlign.Center) =>
        node.Add<PlainLabel>(label =>
        {
            (label.Text, label.Color, label.Align, label.TakesHits) = (text, color, align, false);
            (label.BestFit, label.Size, label.MinSize, label.MaxSize) = (true, size, Math.Max(size - 10, 20), size);
        });

    void Scan()
    {
        // Set before the search, so that a search that finds nothing waits its turn as well.
        nextScan = App.Clock.UnscaledTime + ScanSeconds;
        foreach (var panel in Find.Named(Prefix + "Panel", inactive: true))
        {
            originalBack = panel.MaybeBelow(Prefix + "BackButton")?.Get<Button>();
            originalEnglish = panel.MaybeBelow(Prefix + "EnglishButton")?.Get<Button>();
            originalFrench = panel.MaybeBelow(Prefix + "FrenchButton")?.Get<Button>();
            // The button fields may now hold an incomplete panel's parts. That does no harm
            // because page is set only after all three are found.
            if (originalBack is null || originalEnglish is null || originalFrench is null) continue;
            page = panel;
            return;
        }
    }

    /// <summary>
    /// Can be called in any state, and is on each frame without a usable page: with nothing covered
    /// it just keeps the canvas hidden.
    /// </summary>
    void Release()
    {
        screen.OrNull()?.Active = false;
        if (hidden == null) return;
        if (before is { } old) (hidden.Alpha, hidden.Interactable, hidden.TakesHits) = old;
        else hidden.DestroyNow();
        hidden = null;
    }

    /// <summary>
    /// Takes a function because the canvas outlives pages: the button is looked up at the tap, not
    /// when the canvas was built. If the press closed the page, the cover goes at once without
    /// waiting for the next late update.
    /// </summary>
    Node Pressing(Node node, Func<Button?> original)
    {
        node.Tappable().Calling(() =>
        {
            if (original().OrNull() is { Interactable: true } button) button.Clicked.Raise();
            if (page == null || !page.IsActive) Release();
        });
        Surface(node.Filled("Surface"));
        return node;
    }

    Node Build()
    {
        var root = new Node("LanguageSettingsCleanCanvas").Layered(100);
        root.KeepAcrossLoads();
        Surface(root.Filled("Background").Tint(Color.Clear, takesHits: true).Node.Filled("BackgroundSurface"));
        var area = root.Filled("SafeArea");
        // Must be set before the calls to Choice, which place their buttons under it.
        safe = area.Box;
        Write(Pressing(Place(area, "Back", 0.055f, 0.895f, 0.12f, 0.065f), () => originalBack).Filled("Arrow"),
            "‹", 65, Gold);
        Write(Place(area, "Kicker", 0.21f, 0.94f, 0.59f, 0.03f), "MAKE YOURSELF AT HOME", 25, Gold);
        Write(Place(area, "Title", 0.21f, 0.886f, 0.59f, 0.055f), "Language", 57, White);
        Write(Place(area, "Subtitle", 0.08f, 0.81f, 0.84f, 0.04f), "Choose your app language", 29, Muted);
        var note = Surface(Place(area, "LanguageNote", 0.055f, 0.62f, 0.89f, 0.15f));
        Write(Place(note, "Heading", 0.065f, 0.54f, 0.87f, 0.31f), "Feel right at home.", 37, White, TextAlign.Left);
        Write(Place(note, "Body", 0.065f, 0.13f, 0.87f, 0.36f), "Your country and wallet currency stay the same.", 28,
            Muted, TextAlign.Left);
        english = Choice("English", 0.445f, "EN", "English interface and support", () => originalEnglish);
        french = Choice("French", 0.285f, "FR", "French where translated content is available", () => originalFrench);
        Write(Place(area, "SavedNote", 0.09f, 0.19f, 0.82f, 0.045f), "Changes are saved automatically.", 26, Muted);
        Write(Place(area, "AccountNote", 0.1f, 0.075f, 0.8f, 0.05f), "Your language preference belongs to this app.",
            24, Muted);
        return root;
    }

    (LanguageCleanSurface, PlainLabel) Choice(string name, float y, string code, string body, Func<Button?> original)
    {
        var button = Pressing(Place(safe.Node, name, 0.055f, y, 0.89f, 0.135f), original);
        Write(Surface(Place(button, "LanguageCode", 0.045f, 0.23f, 0.14f, 0.54f)).Filled("Code"), code, 38, Gold);
        Write(Place(button, "Title", 0.235f, 0.53f, 0.6f, 0.31f), name, 42, White, TextAlign.Left);
        Write(Place(button, "Body", 0.235f, 0.14f, 0.59f, 0.33f), body, 27, Muted, TextAlign.Left);
        // The code badge has a surface too. Pressing added the button's own earlier, and this
        // lookup relies on that one being found first.
        return (button.GetBelow<LanguageCleanSurface>()!,
            Write(Place(button, "Selected", 0.875f, 0.3f, 0.075f, 0.4f), "", 38, Gold));
    }
}
