/*
 * Covers the lobby with a blocking card and takes it away again. SetReferences hands in the
 * authored parts, and Show fills their texts and, outside scene-hierarchy-only mode, a
 * PremiumMatchCard that it builds on first need. Hide clears the fade group and switches the root
 * off. SetReferences, Show and OnEnable all run HideWaysOut, which strips and hides the buttons
 * that lead out.
 */
namespace LudoMivel.Game;

/// <summary>A card with three texts that blocks the screen while an entry is matched. It has no way out.</summary>
[Single]
public sealed class MatchmakingOverlayController : Component
{
    Node? root;
    FadeGroup? canvasGroup;
    Label? titleText, subtitleText, statusText;
    Button? cancelButton;
    PremiumMatchCard? premium;
    bool isShown;

    Node Root => root.OrNull() ?? Node;

    public void SetReferences(Node? root, FadeGroup? group, Label? title = null, Label? subtitle = null,
        Label? status = null, Button? cancel = null)
    {
        (this.root, canvasGroup, cancelButton) = (root, group, cancel);
        (titleText, subtitleText, statusText) = (title, subtitle, status);
        HideWaysOut();
    }

    public void Show(string? title, string? subtitle, string? status)
    {
        // Must come before the root is activated: activation can run OnWake at once, and OnWake
        // hides the card again while this is false.
        isShown = true;
        Root.Active = true;
        HideWaysOut();
        var shade = Root.GetOrAdd<Picture>();
        (shade.Color, shade.TakesHits) = (Color.Black.WithAlpha(0.74f), true);
        Root.Box.Stretch();
        // With the authored hierarchy only, a card built earlier is switched off and the authored
        // children stay as they are. Otherwise the built card becomes the root's one active child.
        if (LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly) premium?.Node.Active = false;
        else
        {
            premium ??= Root.Filled("PremiumMatchFlowRoot").Add<PremiumMatchCard>(card => card.Build());
            foreach (var child in Root.Children) child.Active = child == premium.Node;
        }
        (canvasGroup = canvasGroup.OrNull() ?? Root.GetOrAdd<FadeGroup>()).SetShown(true);
        titleText.OrNull()?.Text = title ?? "";
        subtitleText.OrNull()?.Text = subtitle ?? "";
        statusText.OrNull()?.Text = status ?? "";
        premium?.Show(new(title.Or(""), subtitle.Or(""), status.Or("")));
    }

    public void Hide() => HideInstant();

    public void HideInstant()
    {
        canvasGroup.OrNull()?.SetShown(false);
        isShown = Root.Active = false;
    }

    // An overlay that was built inactive wakes inside its first Show.
    protected override void OnWake()
    {
        if (!isShown) HideInstant();
    }

    protected override void OnEnable() => HideWaysOut();

    void HideWaysOut()
    {
        var named = Root.AllBelow<Button>(inactive: true)
            .Where(button => button.Node.Name.HoldsAny("cancel", "back", "close"));
        // The referenced button may be null, which OfType drops, or be among the named ones too;
        // clearing and hiding it twice changes nothing.
        foreach (var button in named.Append(cancelButton.OrNull()).OfType<Button>())
        {
            button.Clicked.RemoveAll();
            button.Node.Active = false;
        }
    }
}
