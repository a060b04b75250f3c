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

        /// <summary>Makes it a button if it is none; a second binding replaces the first.</summary>
        public Button Bind(Action? action)
        {
            var button = node.GetOrAdd<Button>();
            button.TargetGraphic = button.TargetGraphic.OrNull() ?? node.Get<Graphic>() ?? node.Tint(Color.Clear);
            button.TargetGraphic.TakesHits = true;
            button.Clicked.RemoveAll();
            return button.Calling(action);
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
