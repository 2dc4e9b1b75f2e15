using Brimvale.Common.GameFlow;

namespace Brimvale.Common.Sequence;

// A panel hands a trigger the routine that points at one of its elements, or null when it hides.
// The routine is given the action to call once the player has pressed that element.

public interface IHighlightRectTransformDelegate
{
    void SetDelegate(Action<Action>? routine);
}

/// <summary>Its routine answers false when the element is not there, so that the lesson can be given up.</summary>
public interface IBreakableHighlightRectTransformDelegate
{
    void SetDelegate(Action<Action<bool>>? routine);
}

public interface IHighlightMainMenuTabDelegate
{
    void SetDelegate(Action<EMainMenuPanels, Action, ISequenceTrigger>? routine);
}

public interface IHighlightPantheonBarracksDelegate
{
    void SetDelegate(Action<Action>? routine);
}

public interface IHighlightPantheonEquipDelegate
{
    void SetDelegate(Action<Action>? routine);
}

/// <summary>Its routine is also told the id of the unit.</summary>
public interface IHighlightPantheonUnitDelegate
{
    void SetDelegate(Action<string, Action>? routine);
}

public interface IShowPantheonArmoryMessageDelegate
{
    void SetDelegate(Action<Action>? routine);
}
