using System.Numerics;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Tutorial;

public interface ITutorialPanel : IUIPanel;

/// <summary>Marks a panel that a lesson's own click may open, such as a reward: while it is open, the overlay waits behind it.</summary>
public interface IPanelAboveLessons : IUIPanel;

/// <summary>What the tutorial overlay shows; any of the parts may be left out.</summary>
public sealed record UITutorialPanelData : UIPanelData
{
    public BlockInputData? BlockInputData { get; set; }
    public NewFeatureData? NewFeatureData { get; set; }
    public ArrowData? ArrowData { get; set; }
    public HandData? HandData { get; set; }
    public IconMovingData? IconMovingData { get; set; }
}

public enum Direction { Left, Right, Up, Down }

/// <summary>Blocks all input until the condition holds.</summary>
public sealed record BlockInputData(Func<bool> FuncToClose);

public sealed record NewFeatureData(string FeatureIcon, Box FeatureIconRectTransform, string FeatureName, Action? OnHideAnimationStart,
    Action? OnHideAnimationEnd);

public sealed record ArrowData(SceneObject Target, Func<bool> FuncToClose, Direction Direction, float UpOffset, bool UseFade);

public sealed record HandData(SceneObject Target, Vector2 HandOffset, Func<bool> FuncToClose, bool UseFade, bool MirrorX);

public sealed record IconMovingData(string FeatureIcon, Box FeatureIconRectTransform, Action? OnHideAnimationEnd);
