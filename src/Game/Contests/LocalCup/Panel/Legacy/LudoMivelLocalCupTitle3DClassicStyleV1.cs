namespace LudoMivel.Game.Legacy;

/// <summary>
/// A raised title with a shadow, which makes its own copy.
/// <see cref="LudoMivelLocalCupTitleExactClassicMatchV1"/> replaced it; shown in "Legacy.Cup.Titles".
/// </summary>
[Single, Order(25900)]
public sealed class LudoMivelLocalCupTitle3DClassicStyleV1() : RaisedTitle("#B35A00", "#733000", new(1.8f, -5.2f))
{
    public bool AddFrontShadow = true;

    protected override void OnEnable()
    {
        if (Node.Parent is { } parent && parent.MaybeChild(DepthName) is null)
            parent.Item(DepthName).Loose().Carrying<Label>().SiblingIndex = Node.SiblingIndex;
        var shadow = Node.GetExact<Shadow>() ?? Node.Add<Shadow>();
        (shadow.Enabled, shadow.Color, shadow.Distance) = (AddFrontShadow, new(0, 0, 0, 0.22f), new(0.9f, -1.8f));
    }
}
