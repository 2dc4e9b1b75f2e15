using Brimvale.Engine.Interface;

namespace Brimvale.Common.Guild;

public enum EGuildHallTab { Hall, Quests, Members, Shop }

/// <summary>The guild hall's header, which folds away as a tab is scrolled.</summary>
public interface ICollapsibleHeaderDriver
{
    event Action<float>? OnCompactProgressChanged;

    bool IsFullyCollapsed { get; }
    bool IsFullyExpanded { get; }

    /// <summary>Folds by so much, or unfolds if it is negative, and returns how much of it was too much.</summary>
    float ApplyDragDelta(float delta);

    /// <summary>The view whose pulls fold it.</summary>
    void SetActiveScrollRect(ScrollView? view);
}
