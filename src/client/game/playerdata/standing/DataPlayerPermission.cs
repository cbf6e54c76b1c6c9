namespace Game;

/// <summary>One permission with its value; below 1 the player doesn't have it.</summary>
public class DataPlayerPermission : DataStanding
{
    public void AS_SaveData(Json record)
    {
        record.Set("id", id);
        record.Set(CountedField.name, name);
        record.Set(CountedField.amount, amount);
    }
}
