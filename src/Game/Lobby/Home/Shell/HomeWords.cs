namespace LudoMivel.Game;

/// <summary>Small things that all of home says.</summary>
static class HomeWords
{
    extension(Node node)
    {
        public void Switch(bool on)
        {
            node.GetOrAdd<FadeGroup>().SetShown(on);
            node.Active = on;
        }

        /// <summary>Draws it over the scene that covers home, or in its own place when none does.</summary>
        public void LiftOverScenes()
        {
            var lifted = LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack || SettingsQuickCache.UtilityOwnsBack;
            if (!lifted && node.Get<Canvas>() is null) return;
            var canvas = node.GetOrAdd<Canvas>();
            (canvas.Order, canvas.HasOwnOrder) = (CanvasOrders.SheetOverRoute, lifted);
            node.GetOrAdd<HitTester>();
        }

        public bool IsLifted => node.Get<Canvas>() is { HasOwnOrder: true };
    }
}
