namespace LudoMivel.Game;

/// <summary>What the answer to a coin purchase means.</summary>
public sealed record PurchaseReply(LudoMivelBackendResult Result)
{
    static readonly string[] NoSuchEndpoint =
    [
        "endpoint not found", "route not found", "not implemented", "unsupported endpoint", "legacy endpoint required",
    ];

    static readonly string[] SignInWords =
        ["sign in", "login", "unauthorized", "unauthenticated", "expired token", "auth token"];

    readonly ReplyRow body = ReplyRow.Of(Result.Body);

    /// <summary>The reply's own verdict decides; other signs count only where it gives none.</summary>
    public bool IsBought => Result.Success && (body.Text("success", "ok") is not "" and var verdict
        ? verdict.Word() is "true" or "1" or "success" or "ok"
        : Data.Whole("purchase_id") > 0 || Data.Whole("coins_added") > 0 || Data.Flag("success", "ok"));

    /// <summary>A 404 that says something else is an answer: the pack is unknown.</summary>
    public bool LacksEndpoint =>
        Result.StatusCode == 501 || (Result.StatusCode == 404 && (body.Message == "" || Says(NoSuchEndpoint)));

    public bool AsksForOlderEndpoint =>
        !IsBought && (LacksEndpoint || Result.StatusCode is 405 or 410 || Says(NoSuchEndpoint));

    public MivelShopWallets? Wallets =>
        Data.Text("new_wyvorn_coins") == "" ? null : MivelShopWallets.Read(Data, "new_wyvorn_coins");

    public string Message => IsBought ? body.Message.Or("Coin pack purchased successfully.")
        : LacksEndpoint ? ShopWords.NotConnected
        : IsAuthFailure ? ShopWords.SignIn
        : body.Message.Or(Result.Success ? "Purchase failed." : ShopWords.Failed);

    ReplyRow Data => body.Inner("data");

    /// <summary>The player's own limits also answer 403.</summary>
    bool IsAuthFailure => !LudoMivelResponsiblePlayErrorHelper.IsResponsiblePlayCode(body.Text("code"))
        && (Result.StatusCode is 401 or 403 || Says(SignInWords)
            || (Says("token") && Says("missing", "required", "invalid")));

    bool Says(params string[] phrases) => Array.Exists(phrases, body.Message.Word().Contains);
}
