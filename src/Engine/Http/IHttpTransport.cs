namespace LudoMivel.Engine;

/// <summary>Carries requests to whoever answers them. It may answer on any thread; a failure is an exception.</summary>
public interface IHttpTransport
{
    Task<HttpReply> Send(HttpRequest request, CancellationToken abort);
}
