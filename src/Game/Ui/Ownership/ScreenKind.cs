namespace LudoMivel.Game;

/// <summary>The screens that style themselves. Where several own a text, the first here chooses its font.</summary>
public enum ScreenKind
{
    /// <summary>Owns nothing, as a layout that is switched off.</summary>
    None,
    WalletPicker,
    Result,
    CupLeaderboard,
    Support,
    MatchFlow,
    SettingsFullPage,
    Settings,
    Money,
    CupWinner,
    Login,
    Splash,
    ProfileSetup,
    Country,
    Language,
    GameMode,
    Home,
    Refer,
    Activity,
    Profile,
    Legal,
    Page,
    Contest,

    /// <summary>A settings subpage, a responsible-play page or an overlay that only moves its own buttons.</summary>
    Polished,
}
