namespace LudoMivel.Game.Legacy;

/// <summary>
/// The late pass of a polished <see cref="ResponsibleReferenceView"/>. It stands apart so that the live page has none.
/// </summary>
[Single, Order(65620)]
public sealed class ResponsiblePolishPass : Component
{
    protected override void OnLateUpdate()
    {
        if (Get<ResponsibleReferenceView>() is { Enabled: true } view) view.Polish();
    }
}
