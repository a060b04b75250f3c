namespace LudoMivel.Game.Legacy;

/// <summary>Links a row that <see cref="LanguageSceneUI"/> does not list.</summary>
public sealed class LanguageItemAutoLink : Component
{
    protected override void OnStart()
    {
        if (Find.First<LanguageSceneUI>() is { } page) Get<LanguageItemUI>()?.Setup(page);
    }
}
