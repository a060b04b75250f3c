namespace LudoMivel.Game;

/// <summary>On a notification centre that brings its own scrolls.</summary>
public interface INoticeScrolls;
