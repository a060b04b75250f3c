using static LudoMivel.Game.LudoMivelMivelPayPanelController;

namespace LudoMivel.Game;

/// <summary>A way to pay, and the services for which the backend allows it.</summary>
public sealed record MivelPayPaymentMethodDto(
    string method_type, bool is_airtime_enabled = true, bool is_data_enabled = true, bool is_gift_card_enabled = true,
    int priority = 0, string status = "active")
{
    public bool Pays(ServiceTab tab) => status == "active" && tab switch
    {
        ServiceTab.GiftCard => is_gift_card_enabled,
        ServiceTab.Data => is_data_enabled,
        _ => is_airtime_enabled,
    };
}
