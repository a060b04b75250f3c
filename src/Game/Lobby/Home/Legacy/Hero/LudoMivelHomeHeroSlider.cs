/*
 * Shows one slide at a time in a single set of texts and pictures, and moves on by timer, buttons
 * or dots. All changes of slide go through ShowSlide, which sets the index, restarts the timer and
 * either writes the slide at once or fades out, writes it and fades in. Apply does the writing,
 * updates the dots and tells the listeners. Waking must come first, since it finds the parts by
 * name, fills an empty slide list and wires the buttons; the start then reads the online count,
 * builds the dots and shows the first slide.
 */
using static System.FormattableString;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// One banner whose texts cross-fade from slide to slide. <see cref="LudoMivelAAAHomeLobbyActionBinder"/> replaced it;
/// shown in "Legacy.Home.Router".
/// </summary>
public sealed partial class LudoMivelHomeHeroSlider : Component
{
    /// <summary>
    /// Searched in this order; SetOnlineNow writes the first, so a figure set here wins over the
    /// other two.
    /// </summary>
    static readonly string[] OnlineKeys = ["LudoMivel_OnlineNow", "OnlineNow", "online_now"];

    /// <summary>
    /// Kept in slide order, with null for a dot that has no picture, so that positions still match
    /// slide indexes.
    /// </summary>
    readonly List<Picture?> dots = [];
    Routine? fade;
    float timer;
    int? onlineNow;

    public readonly TextPair badgeText = new(), titleText = new(), bodyText = new(), ctaText = new(),
        counterText = new();

    public readonly Listeners onDailyRewardClicked = new(), onOffersClicked = new(), onReferAndEarnClicked = new(),
        onOnlineNowClicked = new();

    public readonly Listeners<int> onSlideChanged = new();
    [MayBeEmpty] public Picture? backgroundImage, iconImage;
    [MayBeEmpty] public Button? ctaButton, nextButton, previousButton;
    [MayBeEmpty] public Node? dotsRoot, dotTemplate;
    [MayBeEmpty] public Node? dailyRewardPanel, offersPanel, referPanel, modePanelOrHomePlayPanel;
    [MayBeEmpty] public List<HeroSlide> slides = [];
    public float autoAdvanceSeconds = 4.5f, fadeSeconds = 0.18f;
    public int startIndex;

    public bool rebuildDotsOnStart = true, autoBindOnAwake = true, playOnStart = true, autoAdvance = true,
        readOnlineCountFromSettings = true;

    /// <summary>Without a figure the slide names none: a made-up one would be a lie.</summary>
    public int? defaultOnlineNow;

    public int CurrentIndex { get; private set; }

    /// <summary>
    /// The list is public and may have shrunk since the index was set, so an index past the end
    /// gives the last slide.
    /// </summary>
    HeroSlide? Current => slides.Count == 0 ? null : slides[Math.Min(CurrentIndex, slides.Count - 1)];

    FadeGroup Group => Node.GetOrAdd<FadeGroup>();

    public void NextSlide() => Step(1);

    public void PreviousSlide() => Step(-1);

    /// <summary>
    /// An index outside the list is moved to the nearest end. The timer restarts here, so a slide
    /// picked by hand also stays for the full interval.
    /// </summary>
    public void ShowSlide(int index, bool immediate = false)
    {
        if (slides.Count == 0) return;
        (CurrentIndex, timer) = (Math.Clamp(index, 0, slides.Count - 1), 0);
        Stop(fade);
        // A component that is not active cannot run the fade, so the slide is written directly and
        // the alpha is set to 1.
        if (immediate || fadeSeconds <= 0 || !IsActiveAndEnabled)
        {
            Apply();
            Group.Alpha = 1;
        }
        else fade = Run(CrossFade());
    }

    public void HandleCtaClicked()
    {
        // Panel and listeners are chosen together; a panel that is not assigned is passed over and
        // the listeners are still told.
        var (panel, clicked) = Current?.Type switch
        {
            SlideType.DailyReward => (dailyRewardPanel, onDailyRewardClicked),
            SlideType.Offers => (offersPanel, onOffersClicked),
            SlideType.ReferAndEarn => (referPanel, onReferAndEarnClicked),
            SlideType.OnlineNow => (modePanelOrHomePlayPanel, onOnlineNowClicked),
            _ => default((Node?, Listeners?)),
        };
        panel.OrNull()?.Active = true;
        if (Current?.Type == SlideType.ReferAndEarn) CopyShareText();
        clicked?.Raise();
    }

    /// <summary>
    /// Stores the count in the settings at once, but rewrites the banner just when the online slide
    /// is showing.
    /// </summary>
    public void SetOnlineNow(int count)
    {
        onlineNow = Math.Max(0, count);
        App.Settings.SetInt(OnlineKeys[0], onlineNow.Value);
        App.Settings.Save();
        if (Current?.Type == SlideType.OnlineNow) Apply();
    }

    /// <summary>
    /// Negative counts are taken as 0 before adding: 5, -1, 3 and 0 make 8.
    /// </summary>
    public void SetOnlineNowFromModeCounts(int duelLive, int arenaLive, int combatLive, int localCupLive) =>
        SetOnlineNow(((int[])[duelLive, arenaLive, combatLive, localCupLive]).Sum(count => Math.Max(0, count)));

    /// <summary>
    /// Falls back to the default, which may be null, when none of the keys is stored.
    /// </summary>
    public void RefreshOnlineCountFromSettings() =>
        onlineNow = Array.Find(OnlineKeys, App.Settings.Has) is { } key ? App.Settings.GetInt(key) : defaultOnlineNow;

    /// <summary>Offered to whoever has changed the slides.</summary>
    public void RebuildSlider()
    {
        if (slides.Count == 0) slides.AddRange(DefaultSlides);
        BuildDots();
        ShowSlide(CurrentIndex, immediate: true);
    }

    protected override void OnWake()
    {
        onlineNow = defaultOnlineNow;
        // Has to run before the buttons are wired below, because it may be what finds them.
        if (autoBindOnAwake) BindByNames();
        if (slides.Count == 0) slides.AddRange(DefaultSlides);
        ctaButton?.Clicked.AddOnce(HandleCtaClicked);
        nextButton?.Clicked.AddOnce(NextSlide);
        previousButton?.Clicked.AddOnce(PreviousSlide);
    }

    protected override void OnEnable()
    {
        timer = 0;
        // It was hidden in the middle of a fade.
        if (Group.Alpha < 1) ShowSlide(CurrentIndex, immediate: true);
    }

    protected override void OnStart()
    {
        if (readOnlineCountFromSettings) RefreshOnlineCountFromSettings();
        if (rebuildDotsOnStart) BuildDots();
        // The inner Max keeps the upper limit at 0 for an empty list; Clamp throws when its
        // maximum is below its minimum.
        CurrentIndex = Math.Clamp(startIndex, 0, Math.Max(0, slides.Count - 1));
        if (playOnStart) ShowSlide(CurrentIndex, immediate: true);
    }

    protected override void OnUpdate()
    {
        // Time does not count during a fade, so the interval starts once the new slide is fully
        // in.
        if (!autoAdvance || slides.Count < 2 || fade is { Done: false }) return;
        // An interval below 1 second is raised to 1. The timer is set back by ShowSlide, not here.
        if ((timer += App.Clock.UnscaledStep) >= Math.Max(1, autoAdvanceSeconds)) NextSlide();
    }

    static void CopyShareText()
    {
        // The first key is preferred, the second is read when it holds nothing, and without a code
        // the text leaves it out.
        var code = App.Settings.GetText("referral_code").Or(App.Settings.GetText("ReferralCode").Trim());
        App.Device.Clipboard.Text = code == ""
            ? "Join me on LudoMivel. Play. Win. Smile."
            : $"Join me on LudoMivel with my referral code: {code}. Play. Win. Smile.";
    }

    static void Show(Picture? image, Sprite? sprite)
    {
        if (image != null) (image.Sprite, image.Enabled) = (sprite, sprite is not null);
    }

    void Step(int by)
    {
        // Adding the count keeps the remainder from going negative: with 4 slides, back from 0 is
        // (0 - 1 + 4) % 4 = 3.
        if (slides.Count > 0) ShowSlide((CurrentIndex + by + slides.Count) % slides.Count);
    }

    void BindByNames()
    {
        titleText.Bind(Node, "title", "hero", "banner", "slide");
        bodyText.Bind(Node, "body", "subtitle", "desc");
        badgeText.Bind(Node, "badge", "tag", "label");
        ctaText.Bind(Node, "cta", "button", "action");
        counterText.Bind(Node, "count", "pager");
        // Buttons and the dots' root that are already assigned are kept; the first node whose name
        // holds one of the words fills a gap.
        ctaButton ??= ButtonNamed("cta", "claim", "open", "share", "play");
        nextButton ??= ButtonNamed("next", "right");
        previousButton ??= ButtonNamed("prev", "left");
        dotsRoot ??= Node.SelfAndBelow().FirstOrDefault(node => node.Name.HoldsAny("dot", "pager", "indicator"));

        Button? ButtonNamed(params string[] words) =>
            Node.AllBelow<Button>(inactive: true).Find(button => button.Node.Name.HoldsAny(words));
    }

    void BuildDots()
    {
        dots.Clear();
        if (dotsRoot == null || slides.Count == 0) return;
        // The template is left out, so it is neither destroyed nor counted as a dot.
        var found = dotsRoot.Children.Where(dot => dot != dotTemplate).ToList();
        if (dotTemplate != null)
        {
            found.ForEach(dot => dot.Hidden().Destroy());
            // With a template there is one new dot for each slide, named Dot_00, Dot_01 and so on.
            // Without one, the existing children serve as they are, and their number need not
            // match the slides.
            found = [.. slides.Select(_ => dotTemplate.Clone(dotsRoot))];
            foreach (var (index, dot) in found.Index()) (dot.Name, dot.Active) = ($"Dot_{index:00}", true);
        }
        foreach (var (index, dot) in found.Index())
        {
            dots.Add(dot.GetBelow<Picture>(inactive: true));
            // Each pass has its own index, so every dot leads to its own slide.
            dot.GetBelow<Button>(inactive: true).Wire(() => ShowSlide(index));
        }
        UpdateDots();
    }

    void UpdateDots()
    {
        foreach (var (index, dot) in dots.Index())
        {
            dot.OrNull()?.SetAlpha(index == CurrentIndex ? 1 : 0.35f);
            dot.OrNull()?.Box.Scale = new(index == CurrentIndex ? 1.14f : 0.92f);
        }
    }

    void Apply()
    {
        if (Current is not { } slide) return;
        var isOnline = slide.Type == SlideType.OnlineNow;
        badgeText.Write(slide.Badge);
        // A null count formats as nothing and Trim removes the space left over, giving Online Now;
        // 1234 gives 1,234 Online Now in every culture.
        titleText.Write(isOnline ? Invariant($"{onlineNow:N0} Online Now").Trim() : slide.Title);
        bodyText.Write(isOnline ? slide.Body.Or(WhoIsLive) : slide.Body);
        ctaText.Write(slide.CtaLabel);
        counterText.Write($"{CurrentIndex + 1}/{slides.Count}");
        Show(backgroundImage, slide.Background);
        Show(iconImage, slide.Icon);
        UpdateDots();
        // Raised on each write, so listeners may hear the same index again, for example when a new
        // online count arrives.
        onSlideChanged.Raise(CurrentIndex);
    }

    IEnumerator CrossFade()
    {
        yield return FadeBetween(1, 0);
        // Written at alpha 0, so the change of texts is not seen. At 0.18 seconds a fade, the
        // whole change takes about 0.36.
        Apply();
        yield return FadeBetween(0, 1);
    }

    IEnumerator FadeBetween(float from, float to)
    {
        // The least length of 0.01 rules out a division by zero and makes sure the loop runs at
        // least once.
        for (float passed = 0, length = Math.Max(0.01f, fadeSeconds); passed < length;)
        {
            passed += App.Clock.UnscaledStep;
            // Capping the share at 1 makes the last step land exactly on the target alpha, however
            // long the frame was.
            Group.Alpha = float.Lerp(from, to, Math.Min(1, passed / length));
            yield return null;
        }
    }
}
