namespace LudoMivel.Game;

/// <summary>Shows either the overview of responsible play or its details, and always begins on the first.</summary>
[Single]
public sealed partial class ResponsibleReferenceView : Component
{
    public Node overview = null!, details = null!;

    public void OpenDetails() => (overview.Active, details.Active) = (false, true);

    /// <summary>False when the overview was up already.</summary>
    public bool CloseDetails()
    {
        var wasOpen = details.Active;
        (overview.Active, details.Active) = (true, false);
        return wasOpen;
    }

    protected override void OnEnable() => CloseDetails();
}
