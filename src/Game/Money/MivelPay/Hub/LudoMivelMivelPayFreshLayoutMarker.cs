namespace LudoMivel.Game;

/// <summary>Marks a page of the services that its builder has laid out and styled, so that no pass does.</summary>
[Single]
public sealed class LudoMivelMivelPayFreshLayoutMarker : Component, IScreenOwner
{
    public ScreenKind Screen => ScreenKind.Page;

    public static bool Marks(Node? page) => page != null
        && (Near<LudoMivelMivelPayFreshLayoutMarker>(page) is not null
            || Near<LudoMivelAAAMivelPayV2Controller>(page) is { inspectorAuthoredLayout: true });

    public bool StyleText(Label text) => true;

    static T? Near<T>(Node page) where T : class =>
        page.GetAbove<T>(inactive: true) ?? page.GetBelow<T>(inactive: true);
}
