namespace Brimvale.Common.Guild;

public enum EGuildHallTab { Hall, Quests, Members, Shop }

/// <summary>The guild hall's header, which folds away as a tab is scrolled.</summary>
public interface ICollapsibleHeaderDriver
{
    event Action<float>? OnCompactProgressChanged;

    bool IsFullyCollapsed { get; }
    bool IsFullyExpanded { get; }

    float ApplyDragDelta(float delta);
}
