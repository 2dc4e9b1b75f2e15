using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The trunk at one height, with a branch to one side.</summary>
public sealed class UIHeroTreePerkPanelGenericCell : Component
{
    SceneObject _lockedDock, _unlockedDock, _LowLevelDock;
    Text _levelText;

    /// <summary>Drawn to the right, and mirrored for the left.</summary>
    Transform _branches;

    /// <summary>What hangs on the branch, so far from the trunk.</summary>
    Transform _root;

    float _reach;

    public void Show(bool isRight, bool isUnlocked, bool displayLevel, int level)
    {
        var side = isRight ? 1 : -1;
        _branches.LocalScale = new Vector2(side, 1);
        _root.LocalPosition = new Vector2(side * _reach, 0);
        _lockedDock.SetActive(!isUnlocked);
        _unlockedDock.SetActive(isUnlocked);
        _LowLevelDock.SetActive(displayLevel);
        _levelText.Value = $"{level}";
    }
}
