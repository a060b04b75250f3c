namespace LudoMivel.Engine;

public sealed class ClipboardStandIn : IClipboard
{
    public string Text { get; set; } = "";
}
