/*
 * Switches off nodes in the home scene whose names read as ways into practice. EnforceNow searches
 * below the content and chrome children of the current home controller's node; it runs on install,
 * when the home scene loads, and on a half-second poll, so an entry switched on again is hidden at
 * the next pass. Within a search, a node is matched by name, spared ones are dropped, and the
 * nearest button at or above the match is switched off.
 */
namespace LudoMivel.Game;

/// <summary>
/// Keeps the lobby's and the drawer's older ways into practice hidden. Services, panels and overlays are no ways in,
/// and the front page's own button is spared.
/// </summary>
[Single]
public sealed class LudoMivelPracticeHomeKillSwitch : Component
{
    const double RecheckSeconds = 0.5;
    /// <summary>
    /// Counts the matched node itself, so the search climbs at most four parents.
    /// </summary>
    const int OwnerLevels = 5;

    double nextCheckAt;

    public static void Install()
    {
        Resident.Ensure<LudoMivelPracticeHomeKillSwitch>("LudoMivel_PracticeHomeKillSwitch");
        EnforceNow();
    }

    public static void EnforceNow()
    {
        // The pattern also fails when the controller's node is in another scene, so nothing
        // outside home is touched.
        if (LudoMivelAAAHomeController.Instance is not { Node.Scene.Name: SceneNames.Home } home) return;
        HidePracticeEntries(home.Node.MaybeChild(HomeNames.Content));
        HidePracticeEntries(home.Node.MaybeChild(HomeNames.Chrome));
    }

    public static void HidePracticeEntries(Node? root)
    {
        if (root == null) return;
        foreach (var node in root.SelfAndBelow())
        {
            if (!LooksLikePracticeEntryName(node.Name) || IsSpared(node)) continue;
            // With no button near, the matched node itself is hidden. A target already off is
            // passed over, which keeps the poll from logging it twice a second.
            if ((FindNearestButtonOwner(node) ?? node) is not { Active: true } target) continue;
            target.Active = false;
            Log.Info($"[PracticeKillSwitch] Hidden Home Practice entry: {target.FullPath}");
        }
    }

    public static bool LooksLikePracticeEntryName(string? name)
    {
        if (name is null) return false;
        Span<char> letters = name.Length <= 256 ? stackalloc char[name.Length] : new char[name.Length];
        var count = 0;
        // Separators are dropped and case is folded, so "Home_Play-Free" becomes "homeplayfree"
        // and contains "playfree".
        foreach (var letter in name)
            if (letter is not ('_' or '-' or ' ')) letters[count++] = char.ToLowerInvariant(letter);
        return letters[..count].IndexOf("practice") >= 0 || letters[..count].IndexOf("playfree") >= 0;
    }

    public static Node? FindNearestButtonOwner(Node? node)
    {
        for (var level = 0; level < OwnerLevels && node is not null; level++, node = node.Parent)
            if (node.Get<Button>() is not null) return node;
        return null;
    }

    protected override void OnEnable() => App.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDisable() => App.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime < nextCheckAt) return;
        nextCheckAt = App.Clock.RealTime + RecheckSeconds;
        EnforceNow();
    }

    static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name.SameAs(SceneNames.Home)) EnforceNow();
    }

    /// <summary>A slide is named after what it offers, and a mode's page has practice in its rules.</summary>
    static bool IsSpared(Node node) => node.Name.StartsWith("HeroSlide_", StringComparison.Ordinal)
        || ScreenOwners.Of(node, ScreenKind.GameMode) is not null
        || (node.GetAbove<HomeReferenceView>(inactive: true) is { Prototype.Enabled: true, PrototypePractice: { } own }
            && node.GetAbove<Button>(inactive: true) == own);
}
