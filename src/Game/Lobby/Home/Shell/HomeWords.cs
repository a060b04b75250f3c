namespace LudoMivel.Game;

/// <summary>Small things that all of home says.</summary>
static class HomeWords
{
    /// <summary>A feature or a utility scene lies over all of home.</summary>
    public static bool IsHomeCovered =>
        LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack || SettingsQuickCache.UtilityOwnsBack;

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
            var lifted = IsHomeCovered;
            if (!lifted && node.Get<Canvas>() is null) return;
            var canvas = node.GetOrAdd<Canvas>();
            (canvas.Order, canvas.HasOwnOrder) = (CanvasOrders.SheetOverRoute, lifted);
            node.GetOrAdd<HitTester>();
        }

        /// <summary>A part of home that the player sees and can tap.</summary>
        public bool IsWithinReach => node.IsShown && FadeGroup.InteractableAt(node) && !IsHomeCovered;

        public bool IsLifted => node.Get<Canvas>() is { HasOwnOrder: true };
    }
}
