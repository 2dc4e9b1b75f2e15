using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>The stats that the pause shows, in their order.</summary>
public sealed class PauseConfig : Definition
{
    public List<PauseStatItem> StatItems = [];
}

public sealed class PauseStatItem
{
    public StatAttribute StatAttribute;
    public string Icon = "";

    /// <summary>The key of the stat's name.</summary>
    public string Description = "";
}
