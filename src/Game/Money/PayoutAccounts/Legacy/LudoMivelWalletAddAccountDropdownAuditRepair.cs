/*
 * Scans the open account sheet at most four times a second and raises its drop-down templates and
 * generated lists above the other canvases. OnUpdate measures the highest order once and passes it
 * as the floor to Audit for each drop-down and to RepairList for each node named "Dropdown List".
 * Raising and press graphics come from AccountSheetRescue. The repairs are repeated on every scan,
 * while the reported set limits their log lines.
 */
using static LudoMivel.Game.Legacy.AccountSheetRescue;
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the lists of the account sheet's drop-downs above it, and logs their state. The wallet's picker replaced it;
/// shown in "Legacy.Wallet.Accounts".
/// </summary>
[Order(10020)]
public sealed class LudoMivelWalletAddAccountDropdownAuditRepair : Component
{
    const string AuditTag = "[WalletAddAccountDropdownAudit]";
    const int PreviewLength = 12;

    /// <summary>
    /// Holds the nodes of drop-downs and of generated lists whose state has been logged; it does
    /// not hold back their repair.
    /// </summary>
    readonly HashSet<Node> reported = [];
    double nextScanTime;

    public static string StateLine(DropDown it)
    {
        // Line breaks become spaces, so that the whole state stays on one log line.
        var options = it.Options.ConvertAll(option => option.Text.Or("<blank>").Replace('\r', ' ').Replace('\n', ' '));
        // Clamping keeps a value outside the list from throwing: with three options, value 7 reads
        // the last one.
        var selected = options.Count == 0 ? "<none>" : options[Math.Clamp(it.Value, 0, options.Count - 1)];
        // With 15 options this shows numbers 0 to 11 and then "+3".
        var preview = string.Join(" | ", options.Take(PreviewLength).Select((text, i) => $"{i}:{text}"))
            + (options.Count > PreviewLength ? $" | … +{options.Count - PreviewLength}" : "");
        // Collects the fade groups, from the drop-down itself upwards, that are invisible, not
        // interactable or take no hits: each can explain a control that does not react.
        var blockers = string.Join(';',
            from node in it.Node.SelfAndAbove()
            let fade = node.Get<FadeGroup>()
            where fade is { Alpha: <= 0.001f } or { Interactable: false } or { TakesHits: false }
            select FormattableString.Invariant(
                $"{node.FullPath}(alpha={fade.Alpha:0.##},interactable={fade.Interactable},blocks={fade.TakesHits})"));
        return $"{AuditTag} path={it.Node.FullPath} active={it.Node.IsActive} enabled={it.Enabled} "
            + $"interactable={it.Interactable} options={options.Count} value={it.Value} selected=\"{selected}\" "
            + $"template={it.Template is not null} caption={it.Caption is not null} item={it.ItemLabel is not null} "
            + $"graphic={it.TargetGraphic is not null} blockers={blockers.Or("none")} optionPreview=[{preview}]";
    }

    protected override void OnEnable()
    {
        App.Scenes.Loaded += OnSceneLoaded;
        nextScanTime = 0;
    }

    protected override void OnDisable() => App.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < nextScanTime) return;
        // Set before the sheet is looked for, so a closed sheet costs one lookup per quarter
        // second. Unscaled time keeps the scans going while game time stands still.
        nextScanTime = App.Clock.UnscaledTime + 0.25;
        if (Loaded(SheetName) is not { IsActive: true } sheet) return;
        // Measured before anything is raised and never below 0. A floor of 200 puts the templates
        // at 240 and the open lists at 280.
        var (floor, dropdowns) = (HighestOrder(sheet), sheet.AllBelow<DropDown>(inactive: true));
        if (dropdowns.Count == 0)
            Log.Error($"{AuditTag} No dropdown control exists under {sheet.FullPath}. The Add Account form is missing "
                + "its authored dropdown controls or uses an unexpected component type.");
        foreach (var dropdown in dropdowns) Audit(dropdown, floor);
        foreach (var list in Find.Named("Dropdown List")) RepairList(list, floor);
    }

    /// <summary>Without the lists that were raised here, or the orders would climb with every scan.</summary>
    static int HighestOrder(Node sheet) => sheet.SelfAndAbove().Select(node => node.Get<Canvas>())
        .Concat(Loaded(OverlayName)?.AllBelow<Canvas>(inactive: true) ?? [])
        .Where(canvas => canvas is not null && canvas.Node.GetAbove<DropDown>(inactive: true) is null)
        .Select(canvas => canvas!.Order).Append(0).Max();

    void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        // Drop-downs of the new scene are logged afresh, and the next update scans at once.
        reported.Clear();
        nextScanTime = 0;
    }

    void Audit(DropDown dropdown, int floor)
    {
        GivePressGraphic(dropdown, AuditTag);
        if (dropdown.Template is { Node: var template })
        {
            template.Box.Scale = Vector2.One;
            Raise(template, floor + 40);
            template.Get<FadeGroup>()?.SetShown(true);
            GivePressGraphic(template.GetBelow<Toggle>(inactive: true), AuditTag);
            dropdown.ShowValue();
        }
        else Log.Error($"{AuditTag} Missing template on {dropdown.Node.FullPath}.");
        // Everything above runs on each scan; from here on only the first sight of a drop-down
        // counts.
        if (!reported.Add(dropdown.Node)) return;
        // An incomplete drop-down gets the same line as an error, so the log level alone tells
        // whether options, template, caption or item label were missing.
        if (dropdown is { Options.Count: > 0, Template: not null, Caption: not null, ItemLabel: not null })
            Log.Info(StateLine(dropdown));
        else Log.Error(StateLine(dropdown));
    }

    void RepairList(Node list, int floor)
    {
        list.Box.Scale = Vector2.One;
        list.MoveLast();
        // 80 lies above the 40 of the templates, so an open list is drawn over them.
        var order = Raise(list, floor + 80);
        list.GetOrAdd<FadeGroup>().SetShown(true);
        Layout.Rebuild(list.Box);
        if (reported.Add(list)) Log.Info($"{AuditTag} Repaired generated dropdown popup {list.FullPath} order={order}");
    }
}
