namespace LudoMivel.Game.Legacy;

/// <summary>The names that the older pages of the services share.</summary>
static class PayNames
{
    public const string Sticky = "MivelPayStickyCta";

    public static readonly string[] Forms = ["AirtimeFormCard", "DataFormCard", "GiftCardFormCard"],
        Pages = ["airtimeService", "dataService", "giftCardService"],
        Cards = ["MivelPayAirtimeServiceCard", "MivelPayDataServiceCard", "MivelPayGiftCardServiceCard"];
}
