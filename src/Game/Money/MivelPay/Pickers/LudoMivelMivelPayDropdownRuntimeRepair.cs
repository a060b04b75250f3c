namespace LudoMivel.Game;

/// <summary>
/// Keeps the plain drop-downs of an older page usable. Their lists open on top and close on a tap outside by
/// themselves, and one that its form has locked stays locked.
/// </summary>
[Single, Order(10950)]
public sealed class LudoMivelMivelPayDropdownRuntimeRepair : Component
{
    const int Pause = 30;

    int nextMaintenanceFrame;

    public static void EnsureOn(Node root) =>
        root.GetOrAdd<LudoMivelMivelPayDropdownRuntimeRepair>().nextMaintenanceFrame = 0;

    public static void Repair(DropDown dropdown)
    {
        dropdown.Enabled = true;
        if ((dropdown.TargetGraphic ??= dropdown.Node.GetBelow<Graphic>(inactive: true)) is { } face)
            face.Enabled = face.TakesHits = true;
        dropdown.Template ??= dropdown.Node.MaybeChild("Template")?.Box;
        dropdown.Caption ??= dropdown.Node.MaybeChild("Label")?.Get<Label>();
        LudoMivelAAADropdownLayoutUtility.ApplyMivelPayTemplateItemColors(dropdown);
        dropdown.ShowValue();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.Frame < nextMaintenanceFrame || !Node.IsShown) return;
        nextMaintenanceFrame = App.Clock.Frame + Pause;
        foreach (var dropdown in Node.EachBelow<DropDown>(inactive: true))
        {
            Repair(dropdown);
            dropdown.Node.GetOrAdd<LudoMivelAAADropdownScrollFix>();
        }
    }
}
