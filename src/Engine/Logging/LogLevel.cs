/*
 * Sorts log lines; ConsoleLog prints Info to standard output, the others to the error stream.
 */
namespace LudoMivel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
