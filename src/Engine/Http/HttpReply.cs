using System.Text;

namespace LudoMivel.Engine;

/// <summary>What came back, whatever the status.</summary>
public sealed class HttpReply(int status, byte[] content, HttpFields? headers = null)
{
    public HttpReply(int status, string text) : this(status, Encoding.UTF8.GetBytes(text)) { }

    public int Status { get; } = status;
    public byte[] Content { get; } = content;
    public HttpFields Headers { get; } = headers ?? new();
}
