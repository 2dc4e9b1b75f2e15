namespace Brimvale.Engine.Scenes;

/// <summary>Keeps a scene's object when the scene is unloaded. When the scene comes back, its new copy of the object is dropped.</summary>
public sealed class SurvivesScene : Component;
