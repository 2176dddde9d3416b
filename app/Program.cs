using Tavo;

return Host.Run("Tavo", Scenes.All, Scenes.Persistent);
