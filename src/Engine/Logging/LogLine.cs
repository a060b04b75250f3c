namespace LudoMivel.Engine;

public readonly record struct LogLine(DateTime Utc, LogLevel Level, string Text);
