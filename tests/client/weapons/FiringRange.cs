namespace ClientTests;

/// <summary>A small fight in the middle of a quiet mission, against targets that neither move nor fire nor fall.</summary>
internal static class FiringRange
{
    internal const int lane = 1;
    private const int tough = 1_000_000;

    internal static void Begin()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.Run(3);
    }

    /// <param name="forward">How far it is from the middle of the field, in its direction of travel.</param>
    internal static QXUnitAI Send(int player, string name, float forward, float x = 0, string? aiName = null)
    {
        var ai = LaneBattle.Send(player, name, lane, 0, aiName: aiName);
        ai.unit.ResetPosition(new Vector3(x, player == 0 ? forward : -forward), player * 180);
        return ai;
    }

    /// <summary>By default a target without a shield.</summary>
    internal static Unit Dummy(int player, float forward, float x = 0, string name = "Alien_Fighter")
    {
        var unit = Send(player, name, forward, x, nameof(QXUnitAI_Stone)).unit;
        unit.curHp = unit.hp = tough;
        if (unit.shield != null) unit.shield.curHp = unit.shield.hp = tough;
        return unit;
    }

    /// <summary>Uses a shot, beam or area as its owners do; what lasts, lasts two seconds.</summary>
    /// <returns>For those that do no damage, how to tell that they have acted.</returns>
    internal static Func<bool>? Fire(string name, Unit owner, Unit target, AttackInfo attack)
    {
        var controller = ClassRegistry<Component>.Find(InfoBullet.Get(name)!.infoController.name) ?? typeof(BulletLua);
        if (controller.IsAssignableTo(typeof(MountedBullet))) return Use(Mount(name, owner), owner, target, attack);
        if (controller.IsAssignableTo(typeof(IBulletFix)))
            return Use(BulletManager.CreateBulletFix(name, owner, owner.sceneObject)!, owner, target, attack);
        var shot = BulletManager.CreateBullet(name, Vector3.up, owner.position, owner, attack)!;
        return shot is MissileViewOnly or MissileEngineTearer ? () => ((Bullet)shot).collided : null;
    }

    private static MountedBullet Mount(string name, Unit owner)
    {
        var place = BulletManager.CreateUnmanaged(name, owner)!;
        place.SetParent(owner.sceneObject, keepWorld: false);
        var bullet = place.Get<MountedBullet>()!;
        bullet.OnInit(owner.position, default, owner, owner.playerId, null!);
        return bullet;
    }

    private static Func<bool>? Use(object bullet, Unit owner, Unit target, AttackInfo attack)
    {
        const float seconds = 2;
        switch (bullet)
        {
            case AppointLance lance:
                lance.Init(owner, null, attack);
                lance.Attack(target, attack, seconds);
                break;
            case AppointLink link:
                link.Link(target);
                return () => link.inTakeDoing;
            case MedicLink link:
                link.Init(owner, new MedicInfo { dsc = 0.5f, unitMedic = 1 }, 0);
                link.Link(target);
                return () => link.inLink;
            case FixBeam beam: beam.Attack(target, attack); break;
            case AppointFlash flash: flash.Attack(owner, target, attack); break;
            case AppointImpulse impulse: impulse.Attack(owner, target, attack); break;
            case RayPierce ray: ray.Attack(attack); break;
            case RangeFlamer flamer: flamer.Attack(attack, seconds, attackArc: 60); break;
            case FixAOESustained circle: circle.Attack(attack, seconds); break;
            case FixAOESustainedAngle sector: sector.Attack(attack, seconds, arc: 90); break;
            case FixAOESustainedBox box: box.Attack(attack, seconds, width: 200); break;
        }
        return null;
    }

    /// <summary>False when the time runs out first.</summary>
    internal static bool RunUntil(Func<bool> isSo, float seconds)
    {
        for (var time = 0f; time < seconds && !isSo(); time += MissionBattle.frame) Engine.Frame(MissionBattle.frame);
        return isSo();
    }

    /// <summary>Ends all ships, and tells whether every shot has then come back to its pool.</summary>
    internal static bool Clear()
    {
        QXBattle.gameTimer = 10;
        bool IsClear()
        {
            foreach (var unit in UnitManager.allUnits.Where(unit => unit.sceneObject.Get<QXUnitAI>() != null).ToArray()) unit.Die();
            return BulletManager.manager!.sceneObject.Find("List")!.children.Count == 0;
        }
        var isClear = RunUntil(IsClear, 12);
        MissionBattle.Run(0.5f);
        return isClear;
    }
}
