namespace LudoMivel.Game;

/// <summary>Lets a scroll view in a column ask for the height of its content, and scroll when it gets less.</summary>
[Single]
public sealed class AsHighAsItsContent : Component, ISized
{
    float asked;

    public float MinHeight => 0;

    public float PreferredHeight => asked = ContentHeight;

    float ContentHeight => Get<ScrollView>()?.Content is { } content ? Layout.PreferredHeight(content) : 0;

    // The content lies outside the groups above, so they do not hear of its changes.
    protected override void OnLateUpdate()
    {
        if (asked != ContentHeight) Layout.Mark(Node);
    }
}
