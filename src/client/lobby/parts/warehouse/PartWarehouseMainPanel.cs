/*
 * Shows the spare parts in a tab and opens the operations, locking included, for the one that is
 * tapped. It reloads after a recast while it is enabled.
 */
namespace Game;

/// <summary>The warehouse as a tab of the armory.</summary>
public class PartWarehouseMainPanel : Component
{
    public const string subWindowName = "PartWarehouse";

    [Authored] public PartWarehouseView partView = null!;

    /// <summary>
    /// Static state would outlive a reset of the engine, so the reference is dropped then.
    /// </summary>
    static PartWarehouseMainPanel() => Engine.OnReset(() => instance = null);

    public static PartWarehouseMainPanel? instance { get; private set; }

    /// <summary>
    /// Made at the first tap and kept, so later taps share the same operations.
    /// </summary>
    private PartOperations operations => field ??= partView.MakeOperations(offersLock: true);

    protected override void OnCreate() => instance = this;

    protected override void OnEnable() => PartRecast.onReloadPartView += partView.Reload;

    protected override void OnDisable() => PartRecast.onReloadPartView -= partView.Reload;

    public PartWarehouseMainPanel Init()
    {
        partView.ShowSpares(cell => operations.Open(cell));
        return this;
    }
}
