-- The way from the part shop to the forge.
PartShopPage = Lobby.Class()

function PartShopPage:OnForge()
    QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch, 1)
    Lobby.Show("Armory", "Forge")
end
