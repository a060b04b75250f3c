namespace LudoMivel.Game.Legacy;

/// <summary>Equips a home canvas with a status bar, an entrance and press effects on its buttons.</summary>
public sealed class LudoMivelCinematicHomeAutoInstaller : Component
{
    const string StatusBarName = "LudoMivelStatusBar";

    public bool InstallOnAwake { get; set; } = true;
    public bool CreateStatusBarIfMissing { get; set; } = true;
    public bool AddCinematicIntroAnimator { get; set; } = true;
    public bool AddButtonEffects { get; set; } = true;
    public bool SkipButtonsThatAlreadyHaveUIButtonClickSound { get; set; } = true;
    public string TransitionButtonNameKeywords { get; set; } =
        "play,enter,wallet,history,support,settings,home,profile";
    public float StatusBarHeight { get; set; } = 46;
    public float SidePadding { get; set; } = 32;
    public float TopOffset { get; set; } = -6;

    public void Install()
    {
        if (CreateStatusBarIfMissing)
        {
            var parts = Node.MaybeBelow(StatusBarName) is { } bar ? new StatusBarParts(bar) : BuildStatusBar();
            PanelHooks.Current.BindStatusBar?.Invoke(parts);
        }
        if (AddCinematicIntroAnimator) Node.GetOrAdd<LudoMivelCinematicHomeAnimator>();
        if (AddButtonEffects) Node.AllBelow<Button>(inactive: true).ForEach(AddEffect);
    }

    protected override void OnWake()
    {
        if (InstallOnAwake) Install();
    }

    StatusBarParts BuildStatusBar()
    {
        var bar = Node.Topped(StatusBarName, StatusBarHeight, down: -TopOffset, sides: SidePadding);
        var time = Write(bar.Between("TimeText", 0, 0, 0.35f, 1), "9:41", 26, TextAlign.Left);
        var right = bar.Between("RightStatusGroup", 0.52f, 0, 1, 1);
        var network = Write(right.Between("NetworkText", 0, 0, 0.45f, 1), "WiFi", 20, TextAlign.Right);
        var battery = Write(right.Between("BatteryText", 0.47f, 0, 1, 1), "100%", 20, TextAlign.Right);
        var dot = right.Hung("OnlineDot", Anchor.Left, new(-12, 0), new(9), Anchor.Middle)
            .Tint(new(0.33f, 0.93f, 0.55f));
        return new StatusBarParts(bar, time, network, battery, dot.Node);
    }

    static Label Write(Node node, string text, float size, TextAlign align) =>
        node.Write(text, size, Font.Regular, new Color(0.93f, 0.9f, 0.8f, 0.92f), align);

    void AddEffect(Button button)
    {
        if (button.Get<LudoMivelCinematicButtonFX>() is not null) return;
        if (SkipButtonsThatAlreadyHaveUIButtonClickSound && button.Get<UIButtonClickSound>() is not null) return;
        var keywords = TransitionButtonNameKeywords
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        button.Node.Add<LudoMivelCinematicButtonFX>(effect =>
        {
            effect.PlayTransitionSoundOnClick = button.Node.Name.HoldsAny(keywords);
            effect.PlayConfirmInsteadOfClick = button.Node.Name.HoldsAny("claim", "bonus", "reward");
        });
    }
}
