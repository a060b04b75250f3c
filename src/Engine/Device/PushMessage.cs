namespace LudoMivel.Engine;

public sealed record PushMessage(string Title, string Body, IReadOnlyDictionary<string, string> Data);
