namespace LudoMivel.Engine;

/// <summary>One field of a multipart form: a text, or a file when it has a file name.</summary>
public sealed record HttpPart(string Name, byte[] Content, string? ContentType = null, string? FileName = null);
