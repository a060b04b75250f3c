/*
 * Lays out one settings subpage in each late update while it is shown, and hides nodes under the
 * same canvas whose node, sprite or texture name marks them as logos. The state of logos outside
 * this page is kept in a dictionary, from which OnDisable restores them. The search is repeated
 * only when the root's revision differs from the one last searched, and enabling clears that
 * number to force a search.
 */
namespace LudoMivel.Game;

/// <summary>Lays out the device page or the language page, and keeps logos off it while it is open.</summary>
[Order(64000)]
public sealed partial class SettingsSubpagePresentation : Component
{
    public bool device;
    [MayBeEmpty] public SettingsPrototypeLayout? prototype;

    readonly Dictionary<Node, bool> logos = [];
    int? searchedRevision;

    /// <summary>"Logout" is none.</summary>
    public static bool IsLogo(string name) => name.ToLowerInvariant().Replace("logout", "").Contains("logo");

    public void Apply()
    {
        if (prototype is { enabled: true }) prototype.Apply();
        else ApplyByNames();
        if (searchedRevision != Node.Root.Revision) SuppressLogos();
    }

    protected override void OnEnable() => (older, searchedRevision) = (null, null);

    protected override void OnLateUpdate()
    {
        if (Node.IsShown) Apply();
    }

    protected override void OnDisable()
    {
        foreach (var (logo, wasActive) in logos) logo.OrNull()?.Active = wasActive;
        logos.Clear();
    }

    void SuppressLogos()
    {
        foreach (var node in (Node.GetAbove<Canvas>(inactive: true)?.Node ?? Node).SelfAndBelow())
        {
            var name = $"{node.Name} {node.Get<Picture>()?.Sprite?.Name}{node.Get<TexturePicture>()?.Texture?.Name}";
            if (node == Node || !IsLogo(name)) continue;
            if (!node.IsBelow(Node))
            {
                if (name.Contains(SettingsFacts.Company, StringComparison.OrdinalIgnoreCase)) continue;
                // TryAdd keeps the first state seen; a later search would otherwise record the
                // false set below, and the logo would stay hidden after closing.
                logos.TryAdd(node, node.Active);
            }
            node.Active = false;
        }
        searchedRevision = Node.Root.Revision;
    }
}
