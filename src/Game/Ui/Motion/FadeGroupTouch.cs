namespace LudoMivel.Game;

static class FadeGroupTouch
{
    /// <summary>Lets what is in a group catch pointers and be used, or neither.</summary>
    public static void SetTouchable(this FadeGroup group, bool touchable) =>
        group.Interactable = group.TakesHits = touchable;
}
