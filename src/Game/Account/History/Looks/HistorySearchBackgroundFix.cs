namespace LudoMivel.Game;

/// <summary>Without a prototype layout: keeps the search field navy whatever state it is in.</summary>
[Single]
public sealed class HistorySearchBackgroundFix : Component, IBeforeDraw
{
    static readonly Color Navy = Color.Hex("#142844");

    public void BeforeDraw()
    {
        if (Get<InputField>() is not { } input || ActivityPrototypeLayout.Owns(Node)) return;
        input.ShowsState = false;
        if (Get<Picture>() is { } face) (face.Color, face.Tint) = (Navy, Color.White);
    }

    protected override void OnEnable() => BeforeDrawPass.Join(this);

    protected override void OnDisable() => BeforeDrawPass.Leave(this);
}
