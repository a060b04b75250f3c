namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IClipboard"/>.</summary>
public sealed class ClipboardStandIn : IClipboard
{
    public string Text { get; set; } = "";
}
