/*
 * Finds or creates the linked browsers screen for this settings row, opens it from the row's
 * button and sets the row's texts. Bind does the finding whenever the row is enabled, and Open
 * repeats it while no screen is known. Each frame the settings list is also kept at its least
 * height.
 */
namespace LudoMivel.Game;

/// <summary>The row of the settings that opens the linked browsers.</summary>
public sealed class LinkedBrowsersSettingsEntryV4 : Component
{
    const float LeastListHeight = 1260;

    LudoMivelLinkedBrowsersPreview? preview;
    MoreSettingsPresentation? presentation;

    public void Open()
    {
        if (preview == null) Bind();
        if (preview != null) preview.Open();
        else Log.Warning("[DeviceLinkV4] Linked Browsers screen is unavailable.");
    }

    protected override void OnEnable() => Bind();

    protected override void OnLateUpdate()
    {
        // Only a list below the least height is written to, so a taller one keeps its size.
        if (presentation is { polishedLayout: true, moreMode: false, content: { Height: < LeastListHeight } list })
            list.SetHeight(LeastListHeight);
    }

    void Bind()
    {
        if (Get<Button>() is not { } button)
        {
            Log.Warning("[DeviceLinkV4] Linked Browsers row has no button.");
            return;
        }
        preview = Node.GetAbove<LudoMivelLinkedBrowsersPreview>(inactive: true);
        // Climbs only if no screen was found above; adding one to SettingsPanel sets preview,
        // which ends the loop.
        for (var above = Node; preview is null && above is not null; above = above.Parent)
            if (above.Name == "SettingsPanel") preview = above.Add<LudoMivelLinkedBrowsersPreview>();
        button.Clicked.AddOnce(Open);
        presentation = Node.GetAbove<MoreSettingsPresentation>(inactive: true);
        if (Node.MaybeChild("Side")?.SetText("SettingsDeviceValue", "Manage") is { } value) value.Wrap = false;
        Node.MaybeChild("Copy")?.SetText("Sub", "Manage your browser sessions");
    }
}
