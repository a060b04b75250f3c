/*
 * Runs the operator as a separate dotnet process from a temporary folder, with one foreign setting
 * waiting in appsettings.json or in an environment variable. The program must start all the same,
 * answer on the port from its command line and leave the second port closed. xUnit makes a new
 * instance for each row, so rows share neither folder nor ports, and Dispose deletes the folder
 * once the process has ended.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace LudoMivel.Operator.Tests;

/// <summary>The operator as a program of its own.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("operator-program").FullName;
    readonly int port = HostTests.FreePort(), strangers = HostTests.FreePort();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("""{ "AllowedHosts": "stranger.example" }""")]
    [InlineData("""{ "Kestrel": { "Endpoints": { "Strangers": { "Url": "http://0.0.0.0:PORT" } } } }""")]
    [InlineData("""{ damaged""")]
    [InlineData("", "AllowedHosts", "stranger.example")]
    [InlineData("", "Kestrel__Endpoints__Strangers__Url", "http://0.0.0.0:PORT")]
    [InlineData("", "DOTNET_CONTENTROOT", "/missing")]
    public async Task Takes_no_settings_from_where_it_is_started(string file, string name = "NONE", string value = "")
    {
        string Filled(string text) => text.Replace("PORT", $"{strangers}");
        if (file != "") File.WriteAllText(Path.Combine(folder, "appsettings.json"), Filled(file));
        using var program = Process.Start(new ProcessStartInfo("dotnet",
            [typeof(OperatorHost).Assembly.Location, "--port", $"{port}", "--data", Path.Combine(folder, "data")])
        {
            WorkingDirectory = folder,
            // A killed program leaves its pipes behind.
            Environment = { [name] = Filled(value), ["TMPDIR"] = folder },
            RedirectStandardOutput = true,
        })!;
        try
        {
            // Waiting for this line keeps the request below from coming too early; if the program
            // dies at its start, the read gives null and the assertion fails.
            Assert.StartsWith("The operator answers", await program.StandardOutput.ReadLineAsync());
            using var http = new HttpClient();
            var hello = await http.GetAsync($"http://127.0.0.1:{port}/{OperatorPage.Hello}");
            Assert.Equal(HttpStatusCode.OK, hello.StatusCode);
            await Assert.ThrowsAsync<SocketException>(() => new TcpClient().ConnectAsync("127.0.0.1", strangers));
        }
        finally
        {
            // The process must be gone before Dispose deletes the folder that holds its data.
            program.Kill();
            await program.WaitForExitAsync();
        }
    }
}
