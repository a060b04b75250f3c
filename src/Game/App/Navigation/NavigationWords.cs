namespace LudoMivel.Game;

/// <summary>Small things that all of navigation says.</summary>
static class NavigationWords
{
    /// <summary>Background work waits while a finger or the mouse button is down.</summary>
    public static bool IsTouched => App.Input.Touches.Count > 0;

    /// <summary>A feature or a utility scene lies over all of home.</summary>
    public static bool IsHomeCovered =>
        LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack || SettingsQuickCache.UtilityOwnsBack;

    extension(Node node)
    {
        /// <summary>Draws it over the page that covers home, or in its own place when none does.</summary>
        public void LiftOverScenes()
        {
            var lifted = IsHomeCovered || Find.All<IHomeCover>() is [_, ..];
            if (!lifted && node.Get<Canvas>() is null) return;
            var canvas = node.GetOrAdd<Canvas>();
            var order = Math.Max(CanvasOrders.SheetOverRoute, UtilitySceneServices.HighestShown + 1);
            (canvas.Order, canvas.HasOwnOrder) = (order, lifted);
            node.GetOrAdd<HitTester>();
        }

        /// <summary>A part of home that the player sees and can tap.</summary>
        public bool IsWithinReach => node.IsShown && FadeGroup.InteractableAt(node) && !IsHomeCovered;

        public bool IsLifted => node.Get<Canvas>() is { HasOwnOrder: true };

        /// <summary>No page of the account was opened over it since it was lifted.</summary>
        public bool IsLiftedOverAll => node.IsLifted && node.Get<Canvas>()!.Order > UtilitySceneServices.HighestShown;
    }

    public static void SwitchOff(this Scene scene)
    {
        foreach (var root in scene.Roots.ToArray()) root.Active = false;
    }

    /// <returns>Those that were on.</returns>
    public static List<Canvas> HideCanvases(this Scene scene)
    {
        var shown = Find.All<Canvas>(inactive: true).FindAll(canvas => canvas.Enabled && canvas.Node.Scene == scene);
        foreach (var canvas in shown) canvas.Enabled = false;
        return shown;
    }

    /// <summary>Loads a scene in place of all others; home has a road of its own.</summary>
    public static void LeaveFor(this Component host, string sceneName)
    {
        if (LudoMivelHomeSceneAsyncLoader.IsHomeScene(sceneName)) LudoMivelHomeSceneAsyncLoader.Load(host, sceneName);
        else App.Scenes.Load(sceneName);
    }
}
