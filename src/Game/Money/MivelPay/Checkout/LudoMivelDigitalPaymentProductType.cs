namespace LudoMivel.Game;

/// <summary>What a checkout can pay for, in the backend's words.</summary>
public static class LudoMivelDigitalPaymentProductType
{
    public const string Airtime = "airtime", Data = "data", GiftCard = "gift_card";

    public static string FromTopupMode(bool isData) => isData ? Data : Airtime;

    public static bool IsValidTopup(string? productType) => productType is Airtime or Data;

    public static bool IsValid(string? productType) => IsValidTopup(productType) || productType == GiftCard;
}
