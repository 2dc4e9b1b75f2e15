using Brimvale.UI.Panels;

namespace Brimvale.UI.Battle.Results;

/// <summary>Lies under the panels that follow a battle, and stays until the scene goes.</summary>
public sealed class ResultCurtain : UIPanel;
