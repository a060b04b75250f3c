namespace LudoMivel.Engine;

/// <summary>One line of the log.</summary>
public readonly record struct LogLine(DateTime Utc, LogLevel Level, string Text);
