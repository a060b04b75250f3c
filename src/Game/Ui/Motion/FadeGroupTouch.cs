namespace LudoMivel.Game;

/// <summary>Words that switch what is in a fade group.</summary>
static class FadeGroupTouch
{
    /// <summary>Lets what is in a group catch pointers and be used, or neither.</summary>
    public static void SetTouchable(this FadeGroup group, bool touchable) =>
        group.Interactable = group.TakesHits = touchable;

    /// <summary>Whole and touchable, or neither.</summary>
    public static void SetShown(this FadeGroup group, bool shown) =>
        (group.Alpha, group.Interactable, group.TakesHits) = (shown ? 1 : 0, shown, shown);

    /// <summary>Active, whole and touchable, or nothing of it.</summary>
    public static void Switch(this Node node, bool on)
    {
        node.GetOrAdd<FadeGroup>().SetShown(on);
        node.Active = on;
    }
}
