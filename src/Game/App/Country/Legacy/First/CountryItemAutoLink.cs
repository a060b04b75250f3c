namespace LudoMivel.Game.Legacy;

/// <summary>Links a row that <see cref="CountrySceneUI"/> does not list.</summary>
public sealed class CountryItemAutoLink : Component
{
    protected override void OnStart()
    {
        if (Find.First<CountrySceneUI>() is { } page) Get<CountryItemUI>()?.Setup(page);
    }
}
