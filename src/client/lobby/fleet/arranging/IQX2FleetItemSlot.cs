namespace Game;

/// <summary>Holds one entry of the catalogue that can be dragged.</summary>
public interface IQX2FleetItemSlot
{
    QX2GenericSource Get();

    void Take();

    void Put(QX2GenericSource source);
}
