using System.Globalization;
using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

/// <summary>A signed-in player's program.</summary>
public sealed record Person(HttpClient Http, string Name, int Id)
{
    public Task<JsonObject> Get(string path) => Read(Http.GetAsync(path));
    public Task<JsonObject> Post(string path, object body) => Read(Http.PostAsJsonAsync(path, body));

    public Task<JsonObject> Form(string path, int matchId) =>
        Read(Http.PostAsync(path, new FormUrlEncodedContent([new("match_id", matchId.ToString())])));

    public Task<JsonObject> Join(string mode, int fee) =>
        Read(Http.PostAsync($"matchmaking/join-queue.php?mode={mode}&contest_type={mode}&entry_fee={fee}", null));

    public Task<JsonObject> Status(string mode) => Get($"matchmaking/check-matchmaking-status.php?mode={mode}");
    public Task<JsonObject> Session(int matchId) => Form("matchmaking/get-gameplay-session.php", matchId);
    public Task<JsonObject> Ready(int matchId) => Form("matchmaking/player-ready.php", matchId);
    public Task<JsonObject> Result(int matchId) => Form("match/get-match-result.php", matchId);

    public async Task<decimal> Cash() =>
        decimal.Parse((string)(await Get("wallet/get-wallet.php"))["total_cash_balance"]!,
            CultureInfo.InvariantCulture);

    public static async Task<JsonObject> Read(Task<HttpResponseMessage> answer)
    {
        var reply = await answer;
        var body = (await reply.Content.ReadFromJsonAsync<JsonObject>())!;
        body["http"] = (int)reply.StatusCode;
        return body;
    }
}
