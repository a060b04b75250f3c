/*
 * Ties a fixed set of button names to Open, which a subclass fills in, with Show at hand to bring
 * up its panel. Binding runs on enabling and again on start, so it has to bear repeating.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Lets home's named buttons open a support panel, besides what else they do.</summary>
public abstract class OfflineHomeBinder : Component
{
    static readonly string[] Openers = ["NavSupport", "SupportButton", "AISupportButton", "NavSettings"];

    public string supportPanelName = "SupportPanel", panelLayerName = "PanelLayer";

    public void BindNow()
    {
        // A name that no node has is skipped; of several nodes with one name only the first is
        // bound.
        foreach (var opener in Openers.Select(First).OfType<Node>())
        {
            var button = opener.GetOrAdd<Button>();
            if (opener.Get<Picture>() is { } face) (face.TakesHits, button.TargetGraphic) = (true, face);
            button.Clicked.AddOnce(Open);
        }
    }

    protected abstract void Open();

    /// <summary>Shows the panel alone in its layer, and answers its controller.</summary>
    protected T? Show<T>(string whenMissing) where T : Component
    {
        if (First(supportPanelName) is not { } panel)
        {
            Log.Error(whenMissing);
            return null;
        }
        // Hides the neighbours only once the panel is found, so a missing panel leaves the layer
        // as it was.
        foreach (var other in First(panelLayerName)?.Children.ToArray() ?? [])
            if (other != panel) other.Active = false;
        panel.ShowOnTop();
        return panel.Get<T>();
    }

    protected override void OnEnable() => BindNow();

    protected override void OnStart() => BindNow();

    static Node? First(string name) => Find.Named(name, inactive: true).FirstOrDefault();
}
