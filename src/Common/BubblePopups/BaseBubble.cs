namespace Brimvale.Common.BubblePopups;

/// <summary>The base of every tooltip bubble.</summary>
public abstract class BaseBubble : Component;
