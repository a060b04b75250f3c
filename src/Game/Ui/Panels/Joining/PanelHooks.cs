namespace LudoMivel.Game;

/// <summary>
/// What the features tell the panel kit, each in a load hook of its own area. Until one does, the answer is neutral.
/// </summary>
public sealed class PanelHooks
{
    static readonly PerRun<PanelHooks> Run = new(() => new PanelHooks());

    public static PanelHooks Current => Run.Value;

    /// <summary>By the panel's name. A panel without one gets the generic repair.</summary>
    public Dictionary<string, PanelLayout> Layouts { get; } = [];

    public IPanelNavigation? Navigation { get; set; }

    public IPickerPages? Pickers { get; set; }

    public Action<Node>? WalletTheme { get; set; }

    public Action<Node>? MoneyTheme { get; set; }

    /// <summary>Whether the services page has the layout that places its own submit button.</summary>
    public Func<Node, bool> PayPageDocksNothing { get; set; } = _ => false;

    public Func<bool> HeroUsesAuthoredSlides { get; set; } = () => false;

    /// <summary>Puts what fills a status bar on its object, unless that is there.</summary>
    public Action<StatusBarParts>? BindStatusBar { get; set; }
}
