namespace LudoMivel.Game;

/// <summary>Shows and hides the dim behind a sheet, on the routines of its owner.</summary>
sealed class Dimmer(Component owner)
{
    Routine? fade;

    public void Show(Node? root, FadeGroup? group, float alpha, float seconds)
    {
        owner.Stop(fade);
        root?.Active = true;
        if (group is null) return;
        group.SetTouchable(true);
        if (FastNavigationMode.IsOn) group.Alpha = alpha;
        else fade = owner.Run(UIEase.FadeCanvasGroup(group, group.Alpha, alpha, seconds));
    }

    public void Hide(Node? root, FadeGroup? group, float seconds)
    {
        owner.Stop(fade);
        group?.SetTouchable(false);
        if (FastNavigationMode.IsOn || seconds <= 0 || group is null) Finish(root, group);
        else fade = owner.Run(FadeAway(root, group, seconds));
    }

    static IEnumerator FadeAway(Node? root, FadeGroup group, float seconds)
    {
        yield return UIEase.FadeCanvasGroup(group, group.Alpha, 0, seconds);
        Finish(root, group);
    }

    static void Finish(Node? root, FadeGroup? group)
    {
        group?.Alpha = 0;
        root?.Active = false;
    }
}
