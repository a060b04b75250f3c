/*
 * Shows a contest's rules in one shared drawer. OnWake binds each rule's button to OpenRule, which
 * writes that rule's texts into the drawer, shows it and raises it. Closing just hides it, so the
 * old texts stay until the next rule overwrites them.
 */
namespace LudoMivel.Game;

/// <summary>A contest's list of rules, each of which opens a drawer with its details.</summary>
public abstract class CupRulesController(CupKind kind) : CupComponent(kind), ILudoMivelAAAPanelBackHandler
{
    /// <summary>The last one stands for an unknown id.</summary>
    public abstract CupRule[] Rules { get; }

    Node? Drawer => Part("RuleDetailDrawer");

    public abstract void OpenPrizeTiers();

    public void OpenRule(string id)
    {
        if (Drawer is not { } drawer) return;
        var rules = Rules;
        // An unknown id falls back to the last rule, so Rules must not be empty.
        var rule = Array.Find(rules, rule => rule.Id == id) ?? rules[^1];
        Write("RuleDrawerKicker", rule.Kicker);
        Write("RuleDrawerTitle", rule.Title);
        Write("RuleDrawerSummary", rule.Summary);
        Write("RuleDrawerBody", rule.Body);
        WriteFact("RuleMeta1", rule.First.Label, rule.First.Value);
        WriteFact("RuleMeta2", rule.Second.Label, rule.Second.Value);
        drawer.Active = true;
        CupSheets.Raise(drawer, 10, CanvasOrders.SheetOverRoute);
    }

    public void CloseDrawer() => Drawer?.Active = false;

    /// <summary>
    /// Tells whether there was anything to close, so that a back press with the drawer already
    /// closed counts as unhandled.
    /// </summary>
    public bool TryCloseDrawer()
    {
        var wasOpen = Drawer is { Active: true };
        CloseDrawer();
        return wasOpen;
    }

    public bool TryHandleBack() => TryCloseDrawer();

    protected abstract void WriteFact(string part, string label, string value);

    protected override void OnWake()
    {
        // Button, not Id, makes the name: "Entry" would bind RuleEntryButton. The id is looked up
        // again on each press.
        foreach (var rule in Rules) Bind(() => OpenRule(rule.Id), $"Rule{rule.Button}Button");
        Bind(OpenPrizeTiers, "RulesPrizeTiersButton");
        Bind(CloseDrawer, "RuleDrawerCloseButton", "RuleDrawerBackdropButton");
    }

    protected override void OnEnable() => CloseDrawer();
}
