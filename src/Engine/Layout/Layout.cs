namespace LudoMivel.Engine;

/// <summary>Brings marked groups and everything below them into order.</summary>
public static class Layout
{
    internal static void Mark(Node node) { }

    internal static void SizeWritten(Node node) { }

    internal static void Settle() { }
}
